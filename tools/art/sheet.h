#pragma once

#include <string>

#include "picture.h"

// The content of a picture's file, as engine/render/art_file.h describes it.
std::string ArtFileOf(const Picture& picture);

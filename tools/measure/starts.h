#pragma once

#include <filesystem>
#include <string>

#include "engine/math/vector.h"

// Starts the real program and a bare window alternately. Returns the bare window's greatest memory use in MiB.
double MeasureStarts(const std::filesystem::path& data, engine::Vector2Int screen);

// A program of this build, quoted for the shell.
std::string Program(const std::string& name);

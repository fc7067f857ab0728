#pragma once

#include <filesystem>
#include <string>
#include <vector>

#include "note_renderer.h"

namespace game {

// Writes an Ogg Vorbis file that carries `fingerprint` as a comment. Throws std::runtime_error.
void WriteOgg(const std::filesystem::path& path, const std::vector<Frame>& sound, const std::string& fingerprint);

// The fingerprint of a file that WriteOgg made, empty for any other.
std::string ReadFingerprint(const std::filesystem::path& path);

}  // namespace game

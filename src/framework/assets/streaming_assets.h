#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

// A text file shipped in content/streaming, by its name with extension; empty when there is none. A file that can't be
// read is logged, and the task fails.
engine::Task<std::string> LoadStreamingTextAsset(std::string fileName);

}  // namespace game

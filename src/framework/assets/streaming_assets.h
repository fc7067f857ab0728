#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

// A text file in content/streaming, by its name with extension. Empty when there is none. If the file can't be read,
// this logs an error and the task fails.
engine::Task<std::string> LoadStreamingTextAsset(std::string fileName);

}  // namespace game

#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

class IDataStorage;

// A free key under which a replaced save can be kept.
engine::Task<std::string> UnusedKeyForReplacedSave(IDataStorage& storage);

}  // namespace game

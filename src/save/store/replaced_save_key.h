#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

class IDataStorage;

// Where to keep a save that another takes the place of.
engine::Task<std::string> UnusedKeyForReplacedSave(IDataStorage& storage);

}  // namespace game

#pragma once

#include <memory>

#include "engine/records/describe.h"

namespace game {

class Area;

struct RevealLevelAreaCommand {
    std::shared_ptr<game::Area> Area;
    RECORD(RevealLevelAreaCommand)
};

}  // namespace game

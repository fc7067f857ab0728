#pragma once

#include <optional>
#include <string>

#include "engine/time/date_time.h"

namespace engine {
class DataFolder;
}

namespace game {

struct SaveCopy {
    std::string File;
    engine::DateTime Date;  // the game's time in the copy
};

// The newest copy of a save that was migrated or replaced. Empty while the present save is intact and newer: going back
// to a copy would lose all that was played since.
std::optional<SaveCopy> CopyToGoBackTo(const engine::DataFolder& folder, bool isSaveDamaged);

}  // namespace game

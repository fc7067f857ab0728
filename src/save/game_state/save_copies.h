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
    engine::DateTime Date;  // to which the game had come
};

// The newest save that was kept when it was migrated or replaced. None while the present one is whole and newer:
// whoever goes back to a copy loses all that he has played since.
std::optional<SaveCopy> CopyToGoBackTo(const engine::DataFolder& folder, bool isSaveDamaged);

}  // namespace game

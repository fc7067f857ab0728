#pragma once

#include <optional>

#include "save/config/world/player_configs.h"

namespace game {

// What tutorials ask of decorating.
class IDecoratingLessons {
public:
    virtual ~IDecoratingLessons() = default;

    // One that is open and new, and no default.
    virtual bool HasNewDecoration() const = 0;
    // Of the decoration window.
    virtual std::optional<DecorationTag> CurrentTab() const = 0;
};

}  // namespace game

#pragma once

#include <optional>

#include "save/config/world/player_configs.h"

namespace game {

// What tutorials ask of decorating.
class IDecoratingLessons {
public:
    virtual ~IDecoratingLessons() = default;

    // Whether an unlocked look, other than a default one, is new.
    virtual bool HasNewDecoration() const = 0;
    // The open tab of the decorating window.
    virtual std::optional<DecorationTag> CurrentTab() const = 0;
};

}  // namespace game

#pragma once

#include <optional>
#include <string>

#include "engine/tasks/task.h"

namespace game {

class IGdprQuestion {
public:
    virtual ~IGdprQuestion() = default;
    // Returns whether the player agrees; empty if he closes it without an answer, which is only possible in the
    // settings. Without a language code, the question uses the game's language.
    virtual engine::Task<std::optional<bool>> Ask(bool fromSettings, std::string languageCode) = 0;
};

}  // namespace game

#pragma once

#include <optional>
#include <string>

#include "engine/tasks/task.h"

namespace game {

class IGdprQuestion {
public:
    virtual ~IGdprQuestion() = default;
    // Whether the player agrees; nothing when he leaves without an answer, as he may only from the settings. Without a
    // language code it speaks the game's language.
    virtual engine::Task<std::optional<bool>> Ask(bool fromSettings, std::string languageCode) = 0;
};

}  // namespace game

#pragma once

#include "engine/scene/template.h"

namespace game {

// The templates of the bubbles over entities and areas.
struct GameUISettings {
    engine::TemplateRef LevelAreaUnrevealedBubbleTemplate;
    engine::TemplateRef LevelAreaLockedBubbleTemplate;
    RECORD(GameUISettings, LevelAreaUnrevealedBubbleTemplate, LevelAreaLockedBubbleTemplate)
};

}  // namespace game

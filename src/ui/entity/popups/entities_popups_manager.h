#pragma once

#include "engine/scene/component.h"

namespace game {

class LevelAreaView;

class EntitiesPopupsManager : public engine::Component {
public:
    void ShowLevelAreaUnlockPopup(LevelAreaView& areaView);
};

}  // namespace game

#pragma once

#include <string>
#include <string_view>

#include "liveops/islands/ui/island_color_settings.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

// The lock of an area on an event island.
class LevelAreaLiveOpsIslandLockViewModel : public ViewModelBehaviour {
public:
    engine::Property<engine::Color> BackgroundColor{this};
    engine::Property<engine::Color> IconColor{this};
    engine::Property<engine::SpriteRef> Icon{this};

    void Construct(const LiveOpsIslandColorMapLevelSettings& settings) { _settings = &settings; }
    // Throws for an island without an entry in the colour settings.
    void Init(std::string_view levelId);

    BOUND(BackgroundColor, IconColor, Icon)
    RECORD_FROM(ViewModelBehaviour, LevelAreaLiveOpsIslandLockViewModel)

private:
    const LiveOpsIslandColorMapLevelSettings* _settings = nullptr;
};

// Over an area under fog: what reveals it. The area's view fills it.
class LevelAreaUnrevealedBubbleViewModel : public ViewModelBehaviour {
public:
    engine::Ref<LevelAreaLiveOpsIslandLockViewModel> LiveOpsIslandLockViewModel;

    engine::Property<bool> IsWithEntity{this};
    engine::Property<bool> IsWithLevel{this};
    engine::Property<bool> IsTwisted{this};
    engine::Property<bool> IsTwistedIap{this};
    engine::Property<std::string> EntityIcon{this};
    engine::Property<int> Level{this};
    engine::Property<bool> IsEntityCompleted{this};
    engine::Property<bool> IsLevelCompleted{this};
    engine::Property<bool> IsWithTotem{this};

    BOUND(IsWithEntity, IsWithLevel, IsTwisted, IsTwistedIap, EntityIcon, Level, IsEntityCompleted, IsLevelCompleted,
          IsWithTotem)
    RECORD_FROM(ViewModelBehaviour, LevelAreaUnrevealedBubbleViewModel, LiveOpsIslandLockViewModel)
};

}  // namespace game

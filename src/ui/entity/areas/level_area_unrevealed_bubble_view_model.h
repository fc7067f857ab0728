#pragma once

#include <string>
#include <string_view>

#include "ui/view_models/view_model_behaviour.h"

namespace game {

// The lock of an area on an event island.
class LevelAreaLiveOpsIslandLockViewModel : public ViewModelBehaviour {
public:
    void Init(std::string_view levelId);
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

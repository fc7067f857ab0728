/*
 * Holds the bindable state of a locked area's bubble, with a flag for each kind of condition and
 * the numbers that go with it. It calculates nothing, so the values agree only if their writer
 * keeps them in step.
 */
#pragma once

#include "ui/view_models/view_model_behaviour.h"

namespace game {

// Over a locked area: what unlocks it, and how far the player is. The area's view fills it.
class LevelAreaLockedBubbleViewModel : public ViewModelBehaviour {
public:
    // The flags are separate values and not one mode, so setting one doesn't clear another.
    engine::Property<bool> IsWithWands{this};
    // Not derived from WandsCurrent and WandsTarget: whoever changes either must set this as well.
    // The same holds for the resources and the keys below.
    engine::Property<float> WandsProgress{this};
    engine::Property<int> WandsCurrent{this};
    engine::Property<int> WandsTarget{this};
    engine::Property<bool> IsWithResources{this};
    engine::Property<bool> IsWithInstruments{this};
    engine::Property<float> ResourcesProgress{this};
    engine::Property<int> ResourcesCurrent{this};
    engine::Property<int> ResourcesTarget{this};
    engine::Property<std::string> ResourcesIcon{this};
    engine::Property<bool> LockedByOrder{this};
    engine::Property<bool> IsWithKeys{this};
    engine::Property<int> KeysTarget{this};
    engine::Property<int> KeysCurrent{this};
    engine::Property<float> KeysProgress{this};
    // Also set from outside; reaching a target here doesn't turn it on.
    engine::Property<bool> CanUnlock{this};

    BOUND(IsWithWands, WandsProgress, WandsCurrent, WandsTarget, IsWithResources, IsWithInstruments, ResourcesProgress,
          ResourcesCurrent, ResourcesTarget, ResourcesIcon, LockedByOrder, IsWithKeys, KeysTarget, KeysCurrent,
          KeysProgress, CanUnlock)
    RECORD_FROM(ViewModelBehaviour, LevelAreaLockedBubbleViewModel)
};

}  // namespace game

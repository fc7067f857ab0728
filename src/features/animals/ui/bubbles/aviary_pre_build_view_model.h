/*
 * Declares the data behind the bubble of a locked aviary. SetEntity reads everything once and
 * subscribes to nothing, so later changes need another call. Construct must come first, because
 * SetEntity uses both the map and the configs.
 */
#pragma once

#include <string>

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class GameEntity;
class IConfigManager;
class IMap;
class ResourceAvailabilityViewModel;

// Over a locked aviary: the animal that it waits for.
class AviaryPreBuildViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> EntityIcon{this};
    engine::Property<int> Level{this};  // that reveals its area
    engine::Property<bool> IsEntityCompleted{this};
    engine::Property<bool> IsLevelCompleted{this};

    void Construct(IMap& map, const IConfigManager& configs) {
        _map = &map;
        _configs = &configs;
    }

    void SetEntity(const GameEntity& aviary);

    BOUND(EntityIcon, Level, IsEntityCompleted, IsLevelCompleted)
    RECORD_FROM(ViewModelBehaviour, AviaryPreBuildViewModel, _animal)

private:
    // Named in the record and assigned nowhere in the class, yet SetEntity uses it without a null
    // check, so it must be set beforehand.
    engine::Ref<ResourceAvailabilityViewModel> _animal;

    IMap* _map = nullptr;
    const IConfigManager* _configs = nullptr;
};

}  // namespace game

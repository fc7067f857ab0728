#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "engine/json/json.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class TutorialDataProvider;

// A value that one action keeps for later ones. Only plain values can be saved. Entities and views may be gone when
// they are asked for.
class TutorialDatum {
public:
    TutorialDatum() = default;
    TutorialDatum(engine::Json value) : _value(std::move(value)) {}
    TutorialDatum(int number) : _value(number) {}
    TutorialDatum(const EntityPtr& entity) : _entity(entity) {}
    TutorialDatum(engine::Component* view) : _view(view) {}

    // Null or none if the value is of another kind, or if the entity or view is gone.
    const engine::Json& Value() const { return _value; }
    std::optional<int> Number() const;
    EntityPtr Entity() const { return _entity.lock(); }
    template <class T>
    T* View() const {
        return dynamic_cast<T*>(_view.Get());
    }

private:
    engine::Json _value;
    std::weak_ptr<GameEntity> _entity;
    engine::Ref<engine::Component> _view;
};

// The data of the running tutorials. Each has two stores: a persistent one, which is saved, and one that a restart
// empties. Asking for a tutorial that doesn't run is logged as an error.
class StageData {
public:
    StageData(TutorialDataProvider& save, GameState& state) : _save(save), _state(state) {}

    void AddData(std::string_view tutorialId, std::string_view key, TutorialDatum data, bool persistentData);
    // A missing key is logged as an error.
    TutorialDatum GetData(std::string_view tutorialId, std::string_view key, bool persistentData) const;
    bool HasData(std::string_view tutorialId, std::string_view key, bool persistentData) const;

private:
    TutorialDataProvider& _save;
    GameState& _state;
};

}  // namespace game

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

// What one action leaves for a later one. Only plain values can be saved; entities and views are held weakly.
class TutorialDatum {
public:
    TutorialDatum() = default;
    TutorialDatum(engine::Json value) : _value(std::move(value)) {}
    TutorialDatum(int number) : _value(number) {}
    TutorialDatum(const EntityPtr& entity) : _entity(entity) {}
    TutorialDatum(engine::Component* view) : _view(view) {}

    // Each is null or none for a datum of another kind, and for a target that is gone.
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

// The data of the running tutorials: for each a persistent store, which is saved, and one for this run.
// A tutorial that doesn't run is reported, and has no data.
class StageData {
public:
    StageData(TutorialDataProvider& save, GameState& state) : _save(save), _state(state) {}

    void AddData(std::string_view tutorialId, std::string_view key, TutorialDatum data, bool persistentData);
    // A missing key is reported.
    TutorialDatum GetData(std::string_view tutorialId, std::string_view key, bool persistentData) const;
    bool HasData(std::string_view tutorialId, std::string_view key, bool persistentData) const;

private:
    TutorialDataProvider& _save;
    GameState& _state;
};

}  // namespace game

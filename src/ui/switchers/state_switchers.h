#pragma once

#include <algorithm>
#include <vector>

#include "engine/scene/define_component.h"
#include "engine/strings/format.h"

// Components that show the part of a widget that belongs to an enumeration's value. A switcher is two lines in a source
// file, which alone may include this header:
//
//     using MapLevelTypeSwitcher = BaseStateSwitcher<MapLevelType>;
//     DEFINE_COMPONENT(game::MapLevelTypeSwitcher)
//
//     <MapLevelTypeSwitcher> <_statePairs> <Pair State="Zoo" Object="#ZooPart"/> </_statePairs> </MapLevelTypeSwitcher>
//     <Bind State="MapLevelType"/>
//
// For one object and one state, <Bind Active="MapLevelType==Zoo"/> is enough.
namespace game {

template <class T>
struct StatePair {
    T State{};
    engine::Ref<engine::Object> Object;
    RECORD(StatePair, State, Object)
};

template <class T>
struct PanelState {
    T State{};
    std::vector<engine::Ref<engine::Object>> Objects;
    RECORD(PanelState, State, Objects)
};

template <class T, class TValue>
struct StateValue {
    T State{};
    TValue Value{};
    RECORD(StateValue, State, Value)
};

// The entry for a state, or null. Throws when a state has two entries.
template <class Entry, class T>
const Entry* OnlyEntryOf(const std::vector<Entry>& entries, T state) {
    for (const Entry& entry : entries) {
        if (std::ranges::count(entries, entry.State, &Entry::State) > 1) {
            throw std::invalid_argument(engine::Format("the state {0} is listed twice", entry.State));
        }
    }
    auto found = std::ranges::find(entries, state, &Entry::State);
    return found == entries.end() ? nullptr : &*found;
}

// One object for each state. For a state without one, nothing changes.
template <class T>
class BaseStateSwitcher : public engine::Component {
public:
    T State() const { return _actualState; }
    void SetState(T state) {
        const StatePair<T>* chosen = OnlyEntryOf(_statePairs, state);
        if (!chosen) return;
        for (const StatePair<T>& pair : _statePairs) pair.Object->SetActive(false);
        chosen->Object->SetActive(true);
        _actualState = state;
    }

    BOUND(State)
    RECORD_FROM(engine::Component, BaseStateSwitcher, _statePairs)

private:
    std::vector<StatePair<T>> _statePairs;
    T _actualState{};
};

// Several objects for each state.
template <class T>
class BaseStateSwitcherGroup : public engine::Component {
public:
    T State() const { return _actualState; }
    void SetState(T state) {
        for (const StatePair<T>& pair : _statePairs) pair.Object->SetActive(pair.State == state);
        _actualState = state;
    }

    BOUND(State)
    RECORD_FROM(engine::Component, BaseStateSwitcherGroup, _statePairs)

private:
    std::vector<StatePair<T>> _statePairs;
    T _actualState{};
};

// The states may share objects. For a state without an entry, all are hidden.
template <class T>
class BasePanelStateSwitcher : public engine::Component {
public:
    T State() const { return _currentState; }
    void SetState(T state) {
        const PanelState<T>* chosen = OnlyEntryOf(_states, state);
        for (const auto& object : _allObjects) object->SetActive(false);
        if (!chosen) return;
        for (const auto& object : chosen->Objects) object->SetActive(true);
        _currentState = state;
    }

    BOUND(State)
    RECORD_FROM(engine::Component, BasePanelStateSwitcher, _allObjects, _states)

private:
    std::vector<engine::Ref<engine::Object>> _allObjects;
    std::vector<PanelState<T>> _states;
    T _currentState{};
};

// Sets a member of one component to a value for each state: BaseValueStateSwitcher<Rarity, Graphic, Color,
// &Graphic::Tint>
template <class T, class TObject, class TValue, TValue TObject::* kMember>
class BaseValueStateSwitcher : public engine::Component {
public:
    T State() const { return _actualState; }
    void SetState(T state) {
        for (const auto& pair : _statePairs) {
            if (pair.State == state) (*_object).*kMember = pair.Value;
        }
        _actualState = state;
    }

    BOUND(State)
    RECORD_FROM(engine::Component, BaseValueStateSwitcher, _object, _statePairs)

private:
    engine::Ref<TObject> _object;
    std::vector<StateValue<T, TValue>> _statePairs;
    T _actualState{};
};

// The entry types are registered when they are first needed, so that a switcher doesn't have to list them.
template <class Entry>
struct SwitcherEntryRecord {
    static const engine::RecordType& Get() {
        static const engine::RecordType& type = engine::detail::MakeRecordType<Entry>("Pair", "Pair");
        return type;
    }
};

}  // namespace game

template <class T>
struct engine::RecordOf<game::StatePair<T>> : game::SwitcherEntryRecord<game::StatePair<T>> {};
template <class T>
struct engine::RecordOf<game::PanelState<T>> : game::SwitcherEntryRecord<game::PanelState<T>> {};
template <class T, class TValue>
struct engine::RecordOf<game::StateValue<T, TValue>> : game::SwitcherEntryRecord<game::StateValue<T, TValue>> {};

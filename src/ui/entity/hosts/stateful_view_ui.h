#pragma once

#include <optional>

#include "ui/entity/hosts/entity_view_ui.h"

namespace game {

// Describes a kind of entity as a table of states: DeriveState tells the present state, and CreateBubbles what it
// shows. This class does the rest: it notices changes, removes bubbles, and hides them for a popup. State::None means
// that nothing has been created yet. See kinds/resource_source_view_ui.cpp.
template <class TState>
class StatefulViewUI : public EntityViewUI {
public:
    using State = TState;

    State CurrentState() const { return _state; }

    void Clear() override {
        DestroyStateUI();
        _state = State::None;
    }

    void StepAside() override {
        _besidePopup = _state;
        Clear();
    }
    void ComeBack() override {
        _besidePopup = {};
        UpdateUI();
    }

protected:
    virtual State DeriveState() const = 0;
    virtual void CreateBubbles(State state) = 0;
    // Called by an update that finds the same state as before.
    virtual void RefreshBubbles() { RefreshReadyBubble(); }

    void UpdateState() override {
        if (!Entity()) return;
        State state = DeriveState();
        if (state == _besidePopup) return;
        _besidePopup = {};
        EntityViewUI::UpdateState();
        if (state == _state) return RefreshBubbles();
        _state = state;
        HandleStateChange();
    }

    void CreateStateUI() override {
        EntityViewUI::CreateStateUI();
        CreateBubbles(_state);
    }

private:
    State _state = State::None;
    std::optional<State> _besidePopup;  // the state at which the popup was opened
};

}  // namespace game

#pragma once

#include <optional>

#include "ui/entity/hosts/entity_view_ui.h"

namespace game {

// A kind of entity as a table of states: DeriveState says which one holds, CreateBubbles what it shows. Everything
// else (noticing a change, taking bubbles away, stepping aside for a popup) is done here. State::None means that
// nothing is built yet. See kinds/resource_source_view_ui.cpp.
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
    // An update that found the same state.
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
    std::optional<State> _besidePopup;  // the state that the popup is for
};

}  // namespace game

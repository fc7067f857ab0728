#pragma once

#include <vector>

#include "engine/events/event.h"
#include "engine/scene/object.h"
#include "framework/disposables/disposable_collection.h"

namespace game {

// Keeps the bubbles over something on the board in step with its state.
class BaseViewUI : public engine::Component {
public:
    // After the bubbles of a new state have been made.
    engine::Event<> StateChanged;

    engine::Object& UIParent() const { return _uiParent ? *_uiParent : Owner(); }

    // Whether it shows bubbles.
    bool IsActive() const { return _isActive; }
    virtual void SetActive(bool isActive) { _isActive = isActive; }

    // Follows the state, while it is active.
    void UpdateUI();
    // Takes the bubbles away and forgets the state, so that the next update counts as a change.
    virtual void Clear() {}
    // A popup stands in place of its bubbles, until the popup goes or the state changes.
    virtual void StepAside() { Clear(); }
    virtual void ComeBack() { UpdateUI(); }
    // Its end: it hears and shows nothing afterwards.
    void Cleanup();

protected:
    virtual void UpdateState() {}
    virtual void CreateStateUI() {}
    virtual void DestroyStateUI();
    virtual void HandleStateChange();
    virtual void OnCleanup() {}

    bool HasOwnUIParent() const { return static_cast<bool>(_uiParent); }
    bool HasEnded() const { return _hasEnded; }

    DisposableCollection _subscriptions;
    // The bubbles that go with the present state.
    std::vector<engine::Ref<engine::Object>> _popups;

private:
    engine::Ref<engine::Object> _uiParent;
    bool _isActive = true;
    bool _hasEnded = false;

    RECORD_FROM(engine::Component, BaseViewUI, _uiParent)
};

}  // namespace game

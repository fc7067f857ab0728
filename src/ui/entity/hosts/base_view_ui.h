#pragma once

#include <vector>

#include "engine/events/event.h"
#include "engine/scene/object.h"
#include "framework/disposables/disposable_collection.h"

namespace game {

// Keeps the bubbles over something on the board in step with its state.
class BaseViewUI : public engine::Component {
public:
    // Raised when the bubbles of a new state have been created.
    engine::Event<> StateChanged;

    engine::Object& UIParent() const { return _uiParent ? *_uiParent : Owner(); }

    // Whether it shows bubbles.
    bool IsActive() const { return _isActive; }
    virtual void SetActive(bool isActive) { _isActive = isActive; }

    // While it is active, shows the bubbles that fit the present state.
    void UpdateUI();
    // Removes the bubbles and forgets the state, so that the next update creates them anew.
    virtual void Clear() {}
    // Hides the bubbles because a popup is shown in their place, until the popup closes or the state changes.
    virtual void StepAside() { Clear(); }
    virtual void ComeBack() { UpdateUI(); }
    // Called at its end. After this it listens to nothing and shows nothing.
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
    // The bubbles of the present state.
    std::vector<engine::Ref<engine::Object>> _popups;

private:
    engine::Ref<engine::Object> _uiParent;
    bool _isActive = true;
    bool _hasEnded = false;

    RECORD_FROM(engine::Component, BaseViewUI, _uiParent)
};

}  // namespace game

#pragma once

#include "ui/sequence/complete_action.h"
#include "ui/sequence/game_action.h"

namespace game {

class IEventProvider;
class UIWindowsService;

// Shows a window and finishes when it closes. WindowClosedEvent follows in the next tick.
class OpenWindowAction final : public GameAction, public engine::Tracked {
public:
    OpenWindowAction(game::WindowType windowType, std::unique_ptr<ICompleteAction> completeAction,
                     UIWindowsService& windows, IEventProvider& events)
        : WindowType(windowType), _completeAction(std::move(completeAction)), _windows(windows), _events(events) {}

    const game::WindowType WindowType;
    engine::Ref<UiWindowBase> Window;  // set once it is shown

    engine::Task<> Start() override;
    void Update() override;
    void Complete() override;
    bool ContainsWindow(const game::WindowType& windowType) const override { return windowType == WindowType; }
    int CountWindows() const override { return IsFinished() ? 0 : 1; }
    void PassOver(const game::WindowType& windowType) override {
        if (ContainsWindow(windowType)) SetFinished();
    }

private:
    std::unique_ptr<ICompleteAction> _completeAction;
    UIWindowsService& _windows;
    IEventProvider& _events;
    engine::ListenerId _closeListener = 0;
};

}  // namespace game

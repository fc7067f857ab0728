#include "ui/sequence/game_action.h"

#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "ui/windows/ui_window_base.h"

namespace game {

using namespace engine;

namespace {

Task<> RunToItsEnd(GameActionPtr action) {
    try {
        co_await action->Start();
    } catch (...) {
        LogException(std::current_exception());
        action->SetFinished();
    }
}

}  // namespace

void StartAction(GameActionPtr action) { RunToItsEnd(std::move(action)).Forget(); }

bool TickAction(IGameAction& action) {
    try {
        if (!action.IsFinished()) action.Update();
    } catch (...) {
        LogException(std::current_exception());
        action.SetFinished();
    }
    if (!action.IsFinished()) return false;
    Guarded("GameAction", [&action] { action.Complete(); });
    return true;
}

void TellThatItWasSeen(const GameAction& action) {
    if (action.OnSeen) Guarded("GameAction", action.OnSeen);
}

void PassOverIfSeen(GameAction& waiting, const UiWindowBase& closed) {
    const std::string_view topic = closed.Topic();
    if (!topic.empty() && topic == waiting.Topic && !WasLeftBehind(closed)) waiting.PassOver(closed.Type());
}

bool WasLeftBehind(const UiWindowBase& window) { return LookAt(window.Subject) == Presence::Elsewhere; }

}  // namespace game

/*
 * Sets an animator trigger after a window has opened and before it closes, and keeps itself in the
 * window's matching blocker list for a set number of seconds. Each direction has its own Routine,
 * trigger and duration. The time comes from the fields, not from the animation, so the two have to
 * be kept in step by hand.
 */
#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "engine/scene/routine.h"
#include "engine/tasks/wait.h"
#include "ui/legacy/window_extension.h"

namespace game {

using namespace engine;

// Plays the opening and closing animations of a window, and lets the window wait for them.
class AnimatorTransitionExtension : public WindowExtension, public IWindowBlocker {
public:
    AnimatorTransitionExtension()
        : WindowExtension({game::ExtensionUsageMethod::AfterOpen, game::ExtensionUsageMethod::BeforeClose}) {}

    void OnAfterWindowOpened() override { Play(_opening, openTriggerName, openDuration, ParentWindow->OpenBlockers); }
    void OnBeforeWindowClosed() override {
        Play(_closing, closeTriggerName, closeDuration, ParentWindow->CloseBlockers);
    }

    RECORD_FROM(WindowExtension, AnimatorTransitionExtension, animator, openTriggerName, closeTriggerName, openDuration,
                closeDuration)

private:
    void Play(Routine& routine, const std::string& trigger, float seconds,
              std::vector<const IWindowBlocker*>& blockers) {
        // The lambda copies the trigger but takes the list by address, because Block must change
        // the window's own list and not a copy.
        routine.Start(*this,
                      [=, this, list = &blockers](CancelToken stop) { return Block(trigger, seconds, list, stop); });
    }

    Task<> Block(std::string trigger, float seconds, std::vector<const IWindowBlocker*>* blockers, CancelToken stop) {
        animator->SetTrigger(trigger);
        // PerformClose looks at CloseBlockers right after the BeforeClose hooks, so the entry has
        // to be made before the first wait.
        blockers->push_back(this);
        // A stop during the wait throws here and skips the erase below. OnDisabled removes the
        // entry in that case.
        co_await Seconds(seconds).ThrowOn(stop);
        // The list is a member of the window, so the pointer is of no use once the window is gone.
        if (ParentWindow) std::erase(*blockers, this);
    }

    // The tasks end here, so they can't unblock the window any more.
    void OnDisabled() override {
        if (!ParentWindow) return;
        std::erase(ParentWindow->OpenBlockers, this);
        std::erase(ParentWindow->CloseBlockers, this);
    }

    Ref<Animator> animator;
    std::string openTriggerName;
    std::string closeTriggerName;
    float openDuration = 0;
    float closeDuration = 0;
    Routine _opening, _closing;
};

}  // namespace game

DEFINE_COMPONENT(game::AnimatorTransitionExtension)

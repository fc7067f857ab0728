/*
 * Tests how signals treat their handlers and how view models follow a changed model. Handlers
 * write their name and the raised value into one log, so a single string shows who was called, in
 * which order and by which of several nested raises.
 */
#include <gtest/gtest.h>

#include "libraries/heard_log.h"
#include "support/commands/view_model.h"
#include "support/signals/model_updated_signal.h"

namespace game::support {
namespace {

class Signals : public testing::Test {
protected:
    void Hear(std::string name, int priority, std::function<void()> then = [] {}) {
        // Captures copies of the name and the follow-up, since the handler outlives this call. It
        // logs before the follow-up runs, so a handler that throws or raises again is still noted
        // first.
        auto note = [=, this](int value) {
            Log.Text += name + std::to_string(value) + "|";
            then();
        };
        Listeners.push_back(Listen(Changed, note, priority));
    }
    std::string Raise(int value) { return Changed.Raise(value), Log.Take(); }

    HeardLog Log;
    Signal<int> Changed{&Log};
    // Holds the handles that keep the handlers subscribed; clearing the list ends them.
    std::vector<std::shared_ptr<engine::IDisposable>> Listeners;
};

TEST_F(Signals, HandlersRunByPriorityAndAFailureStopsNone) {
    EXPECT_EQ(Raise(1), "Signal without subscribers|");
    Hear("c", 5);
    Hear("a", -1, [] { throw std::logic_error("x"); });
    Hear("b", 0);
    EXPECT_EQ(Raise(2), "a2|!std::logic_error: x|b2|c2|");
    Listeners.clear();
    EXPECT_EQ(Raise(3), "Signal without subscribers|");
}

TEST_F(Signals, AHandlerMayChangeTheListOrRaiseAgain) {
    Hear("a", 0, [this] {
        // The handler removes itself before raising again; otherwise the nested raise would call
        // it without end.
        Listeners[0]->Dispose();
        Listeners[1]->Dispose();
        Hear("new", 1);
        Changed.Raise(2);
    });
    Hear("cancelled", 1);
    Hear("z", 2);
    // The nested raise of 2 reaches "new" and "z". The outer raise then goes on with the handlers
    // it started with: "cancelled" is skipped as disposed, "new" came too late for it, and "z"
    // still gets its 1.
    EXPECT_EQ(Raise(1), "a1|new2|z2|z1|");
}

TEST_F(Signals, DisposedInARaiseItCallsNobodyMoreButTakesNewHandlers) {
    Hear("a", 0, [this] { Changed.Dispose(); });
    Hear("b", 1);
    EXPECT_EQ(Raise(1), "a1|");
    Hear("c", 0);
    // A second Dispose has no effect, so "c", added after the first, stays subscribed and hears
    // the 2.
    Changed.Dispose();
    EXPECT_EQ(Raise(2), "c2|");
}

TEST_F(Signals, AChangedModelRefreshesEveryViewModelButTheSender) {
    struct Shown : ViewModel<int> {
        // Dereferences the model, so it must not be reached while there is none; the raise with
        // null below checks that.
        void UpdateProperties() override { OnPropertyChanged(std::to_string(*Model())); }
    } shown;
    RefreshViewModelCommand<Shown> refresh(shown);
    const void* sender = nullptr;
    shown.AddPropertyChanged([&](PropertyChangeNotifier& from, std::string_view name) {
        Log.Text += name;
        sender = &from;
    });
    ModelUpdatedSignal<int> updated;
    auto tracking = TrackChanges(updated, [&] { refresh.Execute(sender, {}).Forget(); });

    int model = 7;
    updated.Raise(nullptr);
    shown.SetModel(&model);
    EXPECT_EQ(Log.Take(), "");
    updated.Raise(&model);
    // The first raise finds no sender and refreshes, which makes the view model itself the sender.
    // This one therefore skips it, and "7" is logged only once.
    updated.Raise(&model);
    EXPECT_EQ(Log.Take(), "7");
}

}  // namespace
}  // namespace game::support

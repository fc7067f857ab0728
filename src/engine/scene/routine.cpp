#include "engine/scene/routine.h"

#include "engine/scene/object.h"

namespace engine {
namespace {

// Added to every object that has had a routine.
class HidingWatch final : public Component {
public:
    const CancelToken& UntilHidden() const { return _shown->Token(); }

private:
    void OnDisabled() override { std::exchange(_shown, std::make_unique<CancelSource>())->Cancel(); }
    std::unique_ptr<CancelSource> _shown = std::make_unique<CancelSource>();
};

// Keeps the body and everything that it has captured until the end.
Task<> RunRoutine(Routine::Body body, std::shared_ptr<CancelSource> stop) { co_await body(stop->Token()); }

}  // namespace

void Routine::Start(Component& owner, Body body) {
    Stop();
    Object& object = owner.Owner();
    if (!object.IsActive()) return;
    HidingWatch* watch = object.Get<HidingWatch>();
    if (!watch) watch = &object.Add<HidingWatch>();
    std::shared_ptr<CancelSource> stop(new CancelSource({watch->UntilHidden()}));
    _stop = stop;
    RunRoutine(std::move(body), std::move(stop)).Forget();
}

void Routine::Stop() {
    if (auto stop = std::exchange(_stop, {}).lock()) stop->Cancel();
}

}  // namespace engine

#include "support/async/linked_tokens.h"

#include "engine/scene/component.h"
#include "engine/tasks/wait.h"

namespace game::support {

using namespace engine;

namespace {

Task<> CancelAtEndOf(Ref<Component> component, CancelToken target, std::shared_ptr<CancelSource> source) {
    Wait end = Until([&component] { return !component; }).ReturnEarlyOn(target);
    co_await end;
    source->Cancel();
}

}  // namespace

CancelToken LinkTo(const CancelToken& self, const CancelToken& target) {
    auto source = std::make_shared<CancelSource>();
    for (const CancelToken& token : {self, target}) token.OnCancelled([source] { source->Cancel(); });
    return source->Token();
}

CancelToken LinkTo(Component& self, const CancelToken& target) {
    auto source = std::make_shared<CancelSource>();
    CancelAtEndOf(&self, target, source).Forget();
    return source->Token();
}

}  // namespace game::support

#pragma once

#include "engine/scene/ref.h"
#include "engine/tasks/wait.h"

namespace game {

// As long as a part of the park's window needs to show something. A cancelled moment is over at once, and what follows
// goes on. Without the window nothing does.
inline engine::Task<> ShownMoment(float seconds, engine::CancelToken token, engine::Ref<engine::Tracked> shown) {
    co_await engine::Seconds(seconds).ReturnEarlyOn(std::move(token));
    if (!shown) throw engine::TaskCancelled();
}

}  // namespace game

#pragma once

#include "engine/scene/ref.h"
#include "engine/tasks/wait.h"

namespace game {

// Waits while a part of the park's window shows something. When it is cancelled, the task ends early and what follows
// goes on; when the window is gone, what follows is cancelled.
inline engine::Task<> ShownMoment(float seconds, engine::CancelToken token, engine::Ref<engine::Tracked> shown) {
    co_await engine::Seconds(seconds).ReturnEarlyOn(std::move(token));
    if (!shown) throw engine::TaskCancelled();
}

}  // namespace game

#include "engine/animation/clip_events.h"

#include <map>

#include "engine/loop/frame_loop.h"
#include "engine/scene/object.h"

namespace engine {
namespace {

std::multimap<std::string_view, detail::ClipReceiver>& ClipReceivers() {
    static std::multimap<std::string_view, detail::ClipReceiver> receivers;
    return receivers;
}

}  // namespace

void detail::AddClipReceiver(std::string_view method, ClipReceiver receiver) {
    ClipReceivers().emplace(method, receiver);
}

bool IsClipMethod(std::string_view method) { return ClipReceivers().contains(method); }

bool SendClipEvent(Object& object, const ClipEvent& event) {
    auto [first, last] = ClipReceivers().equal_range(event.Method);
    bool wasReceived = false;
    for (size_t i = 0; i < object.Components().size(); ++i) {
        Component& component = *object.Components()[i];
        // Only the first receiver that fits is called, since a class and its base may both list a method.
        bool fits = false;
        for (auto receiver = first; receiver != last && !fits && component.IsAlive(); ++receiver) {
            fits = true;  // stays so when the method throws
            Guarded(event.Method, [&] { fits = receiver->second(component, event); });
        }
        wasReceived |= fits;
    }
    return wasReceived;
}

}  // namespace engine

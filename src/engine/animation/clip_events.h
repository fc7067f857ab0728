#pragma once

#include <string>
#include <string_view>
#include <type_traits>

#include "engine/records/define.h"
#include "engine/scene/component_cast.h"

// Lets animators call public methods of a component by name. The methods take nothing, a text or an int. To be used
// once in the component's source file, outside of any namespace: CLIP_EVENTS(game::FenceVisual, OnSwapAnimation)
#define CLIP_EVENTS(T, ...)                                             \
    [[maybe_unused]] static const bool ENGINE_UNIQUE(clipEvents) = [] { \
        using Self = T;                                                 \
        ENGINE_FOR_EACH(ENGINE_CLIP_EVENT, __VA_ARGS__)                 \
        return true;                                                    \
    }();
#define ENGINE_CLIP_EVENT(method) ::engine::detail::AddClipReceiver<Self, &Self::method>(#method);

namespace engine {

class Object;

struct ClipEvent {
    float Time = 0;
    std::string Method;
    std::string Target;  // a path from the animator's object
    std::string Text;
    int Number = 0;
};

// Whether any class has a method of that name in its CLIP_EVENTS.
bool IsClipMethod(std::string_view method);
// Calls every component of the object that has the method; false when none has.
bool SendClipEvent(Object& object, const ClipEvent& event);

namespace detail {

using ClipReceiver = bool (*)(Component& component, const ClipEvent& event);
void AddClipReceiver(std::string_view method, ClipReceiver receiver);

template <class T, auto kMethod>
void AddClipReceiver(std::string_view method) {
    AddClipReceiver(method, [](Component& component, const ClipEvent& event) {
        T* receiver = ComponentCast<T>(&component);
        if (!receiver) return false;
        if constexpr (std::is_invocable_v<decltype(kMethod), T*>) {
            (receiver->*kMethod)();
        } else if constexpr (std::is_invocable_v<decltype(kMethod), T*, int>) {
            (receiver->*kMethod)(event.Number);
        } else {
            (receiver->*kMethod)(event.Text);
        }
        return true;
    });
}

}  // namespace detail
}  // namespace engine

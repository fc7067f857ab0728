#pragma once

#include <type_traits>

namespace game {

// The base of an event class. The class is only a name, with the type of what it carries:
//
//     struct MoveEvent : GameEvent<Entities> {};
//     struct AviaryOverflowEvent : GameEvent<AviaryComponent&> {};
//     struct EnergyShopClosedEvent : GameEvent<> {};
//
// Listeners get a value as a const reference and a reference as it is. Both are valid only during their call.
template <class T = void>
struct GameEvent {
    using Payload = std::add_lvalue_reference_t<std::conditional_t<std::is_void_v<T>, void, std::add_const_t<T>>>;
};

}  // namespace game

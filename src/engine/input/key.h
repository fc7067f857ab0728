/*
 * Lists the keys and mouse buttons the engine tells apart, and repeats the keys for ENUM_NAMES.
 */
#pragma once

#include <cstdint>

#include "engine/records/describe.h"

namespace engine {

// clang-format off
enum class Key : uint8_t {
    // Letters and digits must stay in unbroken runs, as KeyOf computes a key from its distance to
    // A or Digit0.
    None, A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    Space, Enter, Escape, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, Shift, Control, Alt
};
ENUM_NAMES(Key, None, A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
           Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
           Space, Enter, Escape, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, Shift, Control, Alt)
// clang-format on

enum class MouseButton : uint8_t { Left, Right, Middle };

}  // namespace engine

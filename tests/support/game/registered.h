/*
 * Collects values in a list for each type while static variables are initialised, so a source file
 * can add an entry just by defining a function.
 */
#pragma once

#include <utility>

#include "engine/collections/registered.h"

using engine::Registered;

template <class T>
bool Register(T value) {
    Registered<T>().push_back(std::move(value));
    return true;
}

// Begins a function `Result f Parameters` and registers `T{arguments…, f}`. The function's body follows.
#define REGISTER_FUNCTION(T, Result, Parameters, ...) REGISTER_NUMBERED(__COUNTER__, T, Result, Parameters, __VA_ARGS__)
#define REGISTER_NUMBERED(n, ...) REGISTER_NAMED(n, __VA_ARGS__)
// The function is declared first because its address is needed before its body, which follows the
// macro.
#define REGISTER_NAMED(n, T, Result, Parameters, ...)                                                    \
    static Result RegisteredFunction##n Parameters;                                                      \
    [[maybe_unused]] static const bool registered##n = Register(T{__VA_ARGS__, &RegisteredFunction##n}); \
    static Result RegisteredFunction##n Parameters

#pragma once

#include <exception>
#include <string>

namespace engine {

// The calls that an exception was first thrown from, innermost first, one a line: "game::Wallet::Pay() wallet.cpp:31".
// Empty for one that was never thrown or is no std::exception, and in a build without STACK_TRACES.
// The first call reads the program's symbols, which takes a moment. A crash prints the same to stderr, by itself.
std::string StackTraceOf(const std::exception_ptr& exception);

}  // namespace engine

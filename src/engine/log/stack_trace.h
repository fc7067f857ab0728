#pragma once

#include <exception>
#include <string>

namespace engine {

// The calls that led to the throw of an exception, innermost first, one in each line: "game::Wallet::Pay()
// wallet.cpp:31". Empty if it was never thrown or isn't a std::exception, and in a build without STACK_TRACES. The
// first call reads the program's symbols, which takes a moment. At a crash, the same is printed to stderr.
std::string StackTraceOf(const std::exception_ptr& exception);

}  // namespace engine

#pragma once

#include <exception>
#include <string>

namespace game {

// For a start that has stopped before the texts were loaded. Where they can't be, labels keep their authored words.
void EnsureTextsAreLoaded();

// What the player can do about a failure, in their language.
std::string AdviceFor(const std::exception_ptr& failure);
std::string MessageOf(const std::exception_ptr& failure);

}  // namespace game

#pragma once

#include <exception>
#include <string>

namespace engine {
class DataFolder;
}

namespace game {

// For a start that has stopped before the texts were loaded. Where they can't be, labels keep their authored words.
void EnsureTextsAreLoaded();

// What the player can do about a failure, in their language.
std::string AdviceFor(const std::exception_ptr& failure);
// Once a stored save has been read, what fails next is most likely built from it.
std::string AdviceForStart(const std::exception_ptr& failure, const engine::DataFolder& folder, bool hasReadSave);
// The server has a newer save that can't be loaded.
std::string AdviceOnServersSave();
std::string MessageOf(const std::exception_ptr& failure);

}  // namespace game

#pragma once

#include <exception>
#include <string>

namespace engine {
class DataFolder;
}

namespace game {

// Loads the texts if the start has failed before that. If they can't be loaded, labels keep the words of their
// templates.
void EnsureTextsAreLoaded();

// What the player can do about a failure, in his language.
std::string AdviceFor(const std::exception_ptr& failure);
// The same for a failure at the start. If a stored save was read already, it is the most likely reason for any later
// failure.
std::string AdviceForStart(const std::exception_ptr& failure, const engine::DataFolder& folder, bool hasReadSave);
// The server has a newer save that can't be loaded.
std::string AdviceOnServersSave();
std::string MessageOf(const std::exception_ptr& failure);

}  // namespace game

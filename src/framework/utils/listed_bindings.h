#pragma once

#include <span>
#include <string>
#include <string_view>

#include "engine/container/container.h"

namespace game {

// A binding whose position among others of its kind matters. Its feature announces it; a list of names for the kind
// gives the position.
struct ListedBinding {
    std::string_view Kind;  // "system"
    std::string Name;
    void (*Bind)(engine::Container& container);
};

void AnnounceBinding(engine::Container& container, ListedBinding binding);

// Binds everything that was announced of this kind, in the order of the names. Throws a ContainerError for a name
// without an announcement, and for an announcement that isn't in the list or comes twice or too late.
void BindInListedOrder(engine::Container& container, std::string_view kind, std::span<const std::string_view> names);

// "MoveSystem"
std::string ListedName(const engine::TypeKey& type);

}  // namespace game

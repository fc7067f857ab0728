#pragma once

#include <span>
#include <string>
#include <string_view>

#include "engine/container/container.h"

namespace game {

// A binding whose place among its kind is behaviour. Its feature announces it; the kind's list of names gives the
// place.
struct ListedBinding {
    std::string_view Kind;  // "system"
    std::string Name;
    void (*Bind)(engine::Container& container);
};

void AnnounceBinding(engine::Container& container, ListedBinding binding);

// Binds what was announced of a kind, in the order of the names. Throws a ContainerError for a name that nobody has
// announced, and for an announcement that isn't listed or comes twice; so does a later one of that kind.
void BindInListedOrder(engine::Container& container, std::string_view kind, std::span<const std::string_view> names);

// "MoveSystem"
std::string ListedName(const engine::TypeKey& type);

}  // namespace game

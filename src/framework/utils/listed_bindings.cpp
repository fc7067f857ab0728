/*
 * Lets features announce bindings in any order and performs them in the order of a list.
 * AnnounceBinding stores each one in the container, and BindInListedOrder picks those of its kind,
 * matches them with the names and runs their Bind functions. It then leaves a ClosedList with the
 * kind as its id, which makes a later announcement throw.
 */
#include "framework/utils/listed_bindings.h"

#include <algorithm>
#include <vector>

#include "engine/strings/format.h"

namespace game {

using namespace engine;

namespace {

// Bound with the name of a kind once the list of that kind has been processed.
struct ClosedList {};

}  // namespace

void AnnounceBinding(Container& container, ListedBinding binding) {
    if (container.TryResolve<ClosedList>(binding.Kind)) {
        throw ContainerError(Format("The {0} {1} comes after its list. Bind it in its feature's installer.",
                                    binding.Kind, binding.Name));
    }
    container.BindInstance(std::make_unique<ListedBinding>(std::move(binding)));
}

void BindInListedOrder(Container& container, std::string_view kind, std::span<const std::string_view> names) {
    std::vector<const ListedBinding*> places(names.size());
    for (const ListedBinding& binding : container.ResolveAll<ListedBinding>()) {
        if (binding.Kind != kind) continue;
        auto name = std::ranges::find(names, binding.Name);
        if (name == names.end()) {
            throw ContainerError(
                Format("The {0} {1} has no place. Name it in its list in startup/installers.", kind, binding.Name));
        }
        // A pointer that was there already means a second announcement of the name.
        if (std::exchange(places[name - names.begin()], &binding))
            throw ContainerError(Format("The {0} {1} is bound twice.", kind, binding.Name));
    }
    // A missing announcement is noticed only at its turn, after the earlier names were bound.
    for (size_t i = 0; i < names.size(); ++i) {
        if (!places[i]) throw ContainerError(Format("Nothing binds the {0} {1} of the list.", kind, names[i]));
        places[i]->Bind(container);
    }
    container.Bind<ClosedList>().Id(kind);
}

std::string ListedName(const TypeKey& type) {
    std::string name = type.Name();
    // Without a colon, rfind gives npos, and npos + 1 is 0, so the whole name stays.
    return name.substr(name.rfind(':') + 1);
}

}  // namespace game

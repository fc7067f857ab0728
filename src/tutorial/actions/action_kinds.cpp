/*
 * Keeps the list of action classes that tutorials may name, and finds or creates actions through
 * it. An ActionKind adds its own address to the list when constructed, so it must outlive every
 * use of the list.
 */
#include "tutorial/actions/action_kinds.h"

#include <algorithm>

#include "engine/collections/registered.h"
#include "engine/strings/strings.h"
#include "tutorial/actions/tutorial_action.h"

namespace game {

using namespace engine;

ActionFields NamedFields(std::string_view names, std::initializer_list<ActionField> fields) {
    ActionFields named(fields);
    for (ActionField& field : named) {
        size_t comma = names.find(',');
        field.Name = Trimmed(names.substr(0, comma));
        // "first, second" gives "first" to field 0, then leaves " second" for field 1. Once the
        // names run out, further fields get empty ones.
        names.remove_prefix(comma == std::string_view::npos ? names.size() : comma + 1);
    }
    return named;
}

ActionKind::ActionKind(std::string_view name, std::string_view label, ActionEnd end, TutorialAction* (*create)())
    : Name(name), Label(label), End(end), _create(create) {
    Registered<const ActionKind*>().push_back(this);
}

std::shared_ptr<TutorialAction> ActionKind::Make() const {
    std::shared_ptr<TutorialAction> action(_create());
    action->Kind = this;
    return action;
}

const ActionKind* FindActionKind(std::string_view name) {
    const auto& kinds = Registered<const ActionKind*>();
    // If two kinds share a name, the one registered first is found.
    auto found = std::ranges::find(kinds, name, &ActionKind::Name);
    return found == kinds.end() ? nullptr : *found;
}

std::vector<const ActionKind*> AllActionKinds() {
    // Sorts a copy, so the shared list keeps its order of registration.
    std::vector<const ActionKind*> kinds = Registered<const ActionKind*>();
    std::ranges::sort(kinds, {}, &ActionKind::Label);
    return kinds;
}

}  // namespace game

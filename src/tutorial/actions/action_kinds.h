#pragma once

#include <initializer_list>
#include <memory>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/records/value_type.h"

namespace game {

class TutorialAction;

// A member of an action that is set in the tutorial's file.
struct ActionField {
    template <class T>
    requires(!std::is_same_v<T, ActionField>)
    ActionField(T& member) : Type(&engine::ValueTypeOf<T>()), Value(&member) {}

    std::string_view Name;
    const engine::ValueType* Type;
    void* Value;
};
using ActionFields = std::vector<ActionField>;

// Gives the fields their names, "first, second", which must be a literal.
ActionFields NamedFields(std::string_view names, std::initializer_list<ActionField> fields);

// What the content check needs to know of a kind.
enum class ActionEnd {
    AtOnce,   // finishes in the pass in which it starts
    Waits,    // may take any time
    Decides,  // may fail
};

// A class that tutorials may name. The macros of define_action.h make one for each.
struct ActionKind {
    ActionKind(std::string_view name, std::string_view label, ActionEnd end, TutorialAction* (*create)());
    ActionKind(const ActionKind&) = delete;

    // All its fields have their default values.
    std::shared_ptr<TutorialAction> Make() const;

    const std::string_view Name;
    const std::string_view Label;  // "Group/What it does", for authors
    const ActionEnd End;

private:
    TutorialAction* (*const _create)();
};

// Null when there is none of that name.
const ActionKind* FindActionKind(std::string_view name);
// Sorted by their labels.
std::vector<const ActionKind*> AllActionKinds();

}  // namespace game

#pragma once

#include <stdexcept>

#include "debug/menu/cheat_markers.h"
#include "debug/menu/cheat_set.h"
#include "engine/collections/ordered_map.h"

namespace game {

// A cheat's own failure, unlike one of its arguments.
class CheatInvocationError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// A page's description with the object that runs its entries. The cheat service owns all references.
struct CheatClassReference {
    CheatClass Data;
    std::unique_ptr<CheatSet> Instance;
};

class CheatMethodReference {
public:
    CheatMethodReference(CheatSet& instance, CheatMethod data, std::string group)
        : Data(std::move(data)), Group(std::move(group)), _instance(instance) {}
    virtual ~CheatMethodReference() = default;

    const CheatMethod Data;
    const std::string Group;
    std::vector<const CheatMethodReference*> Dependencies;

    CheatSet& Instance() const { return _instance; }
    // Those that a tester fills in.
    std::span<const CheatParameter> Inputs() const;
    // The first dependency of a kind, or null.
    const CheatMethodReference* FindDependency(CheatMethodTypes type) const;

    // Converts the arguments to the parameters' types; a parameter without one gets its zero.
    virtual CheatValue Execute(CheatValue::List arguments = {}) const;

private:
    CheatSet& _instance;
};

// The template of an enumerator for one of its values, which is its first argument.
class CheatMethodReferenceEnum final : public CheatMethodReference {
public:
    CheatMethodReferenceEnum(const CheatMethodReference& pattern, CheatValue value, int linkId);

    CheatValue Execute(CheatValue::List arguments = {}) const override;

private:
    const CheatMethodReference& _template;
    const CheatValue _value;
};

using CheatMethodReferences = std::vector<const CheatMethodReference*>;

struct CheatGroupReference {
    std::string Name;
    CheatMethodReferences CheatReferences;
};

using CheatGroups = engine::OrderedMap<const CheatClassReference*, std::vector<CheatGroupReference>>;

}  // namespace game

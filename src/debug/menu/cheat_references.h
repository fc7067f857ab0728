#pragma once

#include <stdexcept>

#include "debug/menu/cheat_markers.h"
#include "debug/menu/cheat_set.h"
#include "engine/collections/ordered_map.h"

namespace game {

// Thrown when a cheat itself has failed, not when its arguments are wrong.
class CheatInvocationError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// The description of a page, and the object that runs its entries. All references belong to the cheat service.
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
    // The parameters that the tester fills in.
    std::span<const CheatParameter> Inputs() const;
    // The first dependency of this type, or null.
    const CheatMethodReference* FindDependency(CheatMethodTypes type) const;

    // Converts the arguments to the types of the parameters. A missing argument becomes zero.
    virtual CheatValue Execute(CheatValue::List arguments = {}) const;

private:
    CheatSet& _instance;
};

// One entry for one value of an enumerator. The value is the first argument.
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

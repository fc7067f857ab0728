#pragma once

#include <string>

#include "engine/records/describe.h"

namespace engine {
template <class Key, class Value>
class OrderedMap;
}

namespace game {

struct EntityWithId;

// All records, in the order of the blob.
using ConfigsById = engine::OrderedMap<std::string, const EntityWithId*>;

// The base of every config record. In all of them times are seconds, and lists that are named alike (…IDs and …Values)
// are parallel. A text or list that the content leaves out is empty, unless it is a std::optional.
struct EntityWithId {
    std::string Id;

    virtual ~EntityWithId() = default;
    // Runs on every record after a load, before anyone reads it.
    virtual void PostParse(const ConfigsById& all);
    // The record's own rule of consistency. The content tool asks; the game never does.
    virtual bool Validate(const ConfigsById& all) const;
    // "berry_1 Model.Configs.CollectableConfig"
    std::string ToText() const;

    RECORD(EntityWithId, Id)
};

}  // namespace game

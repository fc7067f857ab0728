#pragma once

#include <string>
#include <vector>

#include "engine/json/json.h"
#include "engine/records/describe.h"

namespace game {

struct EntityParameter {
    std::string Key;
    engine::Json Value;
    RECORD(EntityParameter, Key, Value)

    bool operator==(const EntityParameter&) const = default;
};

// A board entity as it is saved.
struct PersistentGameEntityData {
    std::string Id;
    int X = 0;
    int Y = 0;
    bool IsActive = false;
    int Index = 0;                            // identifies the record
    std::vector<EntityParameter> Parameters;  // the state of the components
    RECORD(PersistentGameEntityData, Id, X, Y, IsActive, Index, Parameters)

    std::string ToText() const;
};

}  // namespace game

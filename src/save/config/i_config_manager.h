#pragma once

#include <span>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "save/config/entity_with_id.h"

namespace game {

// All config records. What it hands out stays good for the whole run, also after another load.
class IConfigManager {
public:
    virtual ~IConfigManager() = default;

    // Null, with a warning, for an unknown id. To ask silently: GetAll().Find(id).
    virtual const EntityWithId* Get(std::string_view id) const = 0;

    // Null, with a warning, also for a record of another class.
    template <class T>
    const T* Get(std::string_view id) const {
        const EntityWithId* record = Get(id);
        const T* typed = dynamic_cast<const T*>(record);
        if (record && !typed) WarnOfWrongClass(*record, typeid(T));
        return typed;
    }

    // Every record that is a T, in the order of the blob.
    template <class T>
    std::vector<const T*> Get() const {
        std::span<const EntityWithId* const> records = OfClass(typeid(T));
        std::vector<const T*> typed;
        typed.reserve(records.size());
        for (const EntityWithId* record : records) typed.push_back(static_cast<const T*>(record));
        return typed;
    }

    // Its type is in engine/collections/ordered_map.h.
    virtual const ConfigsById& GetAll() const = 0;

private:
    virtual std::span<const EntityWithId* const> OfClass(const std::type_info& type) const = 0;
    virtual void WarnOfWrongClass(const EntityWithId& record, const std::type_info& requested) const = 0;
};

}  // namespace game

#pragma once

#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/log/log.h"
#include "framework/utils/serializable_vector2_int.h"
#include "save/config/entity_with_id.h"

namespace game {

// Reads the values of one type out of a table's cells, for a record.
class IDataParser {
public:
    using Rows = std::vector<std::vector<std::string>>;

    virtual ~IDataParser() = default;
    virtual void ParseComplexList(EntityWithId& origin, std::string_view name, const Rows& rows) const = 0;
    virtual const std::type_info& GetBaseType() const = 0;
};

// No table holds lists of cells: a record that asks for one is reported by its id.
class Vector2Parser final : public IDataParser {
public:
    void ParseComplexList(EntityWithId& origin, std::string_view, const Rows&) const override {
        engine::LogError(origin.Id);
    }
    const std::type_info& GetBaseType() const override { return typeid(SerializableVector2Int); }
};

}  // namespace game

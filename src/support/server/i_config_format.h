#pragma once

#include <string>
#include <string_view>

#include "support/server/i_config_content.h"

namespace game {

using ConfigEntities = std::vector<std::shared_ptr<IConfigEntity>>;

// Reads and writes the game's config records, whose classes this library doesn't know. Invalid data throws a DataError.
class IConfigFormat {
public:
    virtual ~IConfigFormat() = default;
    // A JSON list. Each record begins with its "$type", which must name a config class. Null, 0 and false are left out,
    // and numbers have at most four decimals.
    virtual ConfigEntities ReadJson(std::string_view json) const = 0;
    virtual std::string WriteJson(const ConfigEntities& entities) const = 0;
    virtual ConfigEntities ReadBinary(std::string_view bytes) const = 0;
    virtual const std::string& IdOf(const IConfigEntity& entity) const = 0;
};

}  // namespace game

#pragma once

#include "support/server/i_config_format.h"

namespace game {

// Config records as servers send them and caches keep them.
class ConfigFormat final : public IConfigFormat {
public:
    ConfigEntities ReadJson(std::string_view json) const override;
    std::string WriteJson(const ConfigEntities& entities) const override;
    ConfigEntities ReadBinary(std::string_view bytes) const override;
    const std::string& IdOf(const IConfigEntity& entity) const override;

    // One record by itself.
    static std::shared_ptr<IConfigEntity> ReadRecord(std::string_view json);
};

}  // namespace game

#pragma once

#include <string>

#include "save/config/config_serializer.h"
#include "support/server/i_config_content.h"

namespace game {

// The shipped blob as a source of records. Every call reads it anew, so a caller may change what it gets.
class SerializableBinaryConfig final : public IConfigContent {
public:
    explicit SerializableBinaryConfig(std::string bytes = {}) : _bytes(std::move(bytes)) {}
    engine::Task<ConfigRecords> GetContent() override { co_return ConfigSerializer::Deserialize(_bytes); }

private:
    std::string _bytes;
};

}  // namespace game

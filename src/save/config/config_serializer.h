#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "save/config/entity_with_id.h"

namespace engine {
class RecordTable;
}

namespace game {

using ConfigRecords = std::vector<std::shared_ptr<EntityWithId>>;

// The shipped blob, among the game's resources. Its extension is ".bin".
inline constexpr char kConfigBlobPath[] = "BinConfigs/config";

// Config records as one binary object graph, and back.
struct ConfigSerializer {
    // Throws engine::DataError, which names place and reason.
    static ConfigRecords Deserialize(std::string_view bytes);
    static std::string Serialize(const ConfigRecords& records);
    // The classes that a blob may hold.
    static const engine::RecordTable& Classes();
};

}  // namespace game

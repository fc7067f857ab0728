#pragma once

#include <memory>
#include <vector>

#include "engine/tasks/task.h"

namespace game {

struct EntityWithId;

// One config record, known by its Id.
using IConfigEntity = EntityWithId;

// A source of config records: the shipped blob, a download, a cache.
class IConfigContent {
public:
    virtual ~IConfigContent() = default;
    virtual engine::Task<std::vector<std::shared_ptr<IConfigEntity>>> GetContent() = 0;
};

}  // namespace game

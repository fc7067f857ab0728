#pragma once

#include "engine/tasks/task.h"
#include "startup/base_init_service.h"

namespace game {

class ApplicationEntry;
class AvatarsDataProvider;
class AvatarsService;

// Makes the avatars' record, and once a run catches up on what has been explored.
class AvatarsInitializer final : public BaseInitService {
public:
    AvatarsInitializer(ApplicationEntry& entry, AvatarsDataProvider& section, AvatarsService& avatars)
        : BaseInitService(entry), _section(section), _avatars(avatars) {}

    engine::Task<> Init() override;

private:
    AvatarsDataProvider& _section;
    AvatarsService& _avatars;
};

}  // namespace game

#pragma once

#include "engine/tasks/task.h"
#include "startup/base_init_service.h"

namespace game {

class ApplicationEntry;
class AvatarsDataProvider;
class AvatarsService;

// Creates the record for the avatars. Once after each start, it also unlocks portraits for what has been explored
// before.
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

/*
 * Creates the avatars' record before the unlock check, and marks itself initialized last, so a
 * later call returns at once.
 */
#include "features/buildings/avatars/avatars_initializer.h"

#include "features/buildings/avatars/avatars_service.h"
#include "save/sections/avatars_data.h"
#include "startup/application_entry.h"

namespace game {

using namespace engine;

Task<> AvatarsInitializer::Init() {
    if (IsInitialized()) co_return;
    _section.Data.GetOrCreate();
    _avatars.CheckUnlockedAvatars();
    MarkInitialized();
}

}  // namespace game

#pragma once

#include <string_view>

namespace game {

struct AvatarConfig;

// The player's portraits, as needed by rewards and the HUD.
class IAvatarsService {
public:
    virtual ~IAvatarsService() = default;
    virtual bool IsAvatar(std::string_view id) const = 0;
    virtual bool IsAvatarAvailable(std::string_view id) const = 0;
    virtual void UnlockAvatar(std::string_view id) = 0;
    // Null when there are no portraits at all.
    virtual const AvatarConfig* GetCurrentAvatar() const = 0;
};

}  // namespace game

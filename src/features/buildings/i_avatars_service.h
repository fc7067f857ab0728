#pragma once

#include <string_view>

#include "save/config/i_config_manager.h"
#include "save/config/world/player_configs.h"

namespace game {

// The player's portraits.
class IAvatarsService {
public:
    virtual ~IAvatarsService() = default;
    virtual bool IsAvatar(std::string_view id) const = 0;
    virtual bool IsAvatarAvailable(std::string_view id) const = 0;
    virtual void UnlockAvatar(std::string_view id) = 0;
    // Null when the game has none.
    virtual const AvatarConfig* GetCurrentAvatar() const = 0;
};

class NoAvatars : public IAvatarsService {
public:
    explicit NoAvatars(IConfigManager& configs) : _configs(configs) {}

    bool IsAvatar(std::string_view) const override { return false; }
    bool IsAvatarAvailable(std::string_view) const override { return false; }
    void UnlockAvatar(std::string_view) override {}
    const AvatarConfig* GetCurrentAvatar() const override {
        auto avatars = _configs.Get<AvatarConfig>();
        return avatars.empty() ? nullptr : avatars.front();
    }

private:
    IConfigManager& _configs;
};

}  // namespace game

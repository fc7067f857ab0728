#pragma once

#include <string_view>

namespace game {

// The player's portraits.
class IAvatarsService {
public:
    virtual ~IAvatarsService() = default;
    virtual bool IsAvatar(std::string_view id) const = 0;
    virtual bool IsAvatarAvailable(std::string_view id) const = 0;
    virtual void UnlockAvatar(std::string_view id) = 0;
};

class NoAvatars : public IAvatarsService {
public:
    bool IsAvatar(std::string_view) const override { return false; }
    bool IsAvatarAvailable(std::string_view) const override { return false; }
    void UnlockAvatar(std::string_view) override {}
};

}  // namespace game

#pragma once

namespace game {

class IOnlineStatus {
public:
    virtual ~IOnlineStatus() = default;
    virtual bool IsOnline() const = 0;
};

class NeverOnline final : public IOnlineStatus {
public:
    bool IsOnline() const override { return false; }
};

}  // namespace game

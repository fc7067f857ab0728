/*
 * Lets callers ask for the online state without knowing its source.
 */
#pragma once

namespace game {

class IOnlineStatus {
public:
    virtual ~IOnlineStatus() = default;
    virtual bool IsOnline() const = 0;
};

}  // namespace game

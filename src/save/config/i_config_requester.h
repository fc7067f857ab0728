#pragma once

namespace game {

// A service that keeps what it needs of the configs. Start-up calls it once they are loaded.
class IConfigRequester {
public:
    virtual ~IConfigRequester() = default;
    virtual void LoadConfigs() = 0;
};

}  // namespace game

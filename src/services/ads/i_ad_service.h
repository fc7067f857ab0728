#pragma once

namespace game {

class IAdService {
public:
    virtual ~IAdService() = default;
    virtual void Initialize() = 0;
};

class NoAds final : public IAdService {
public:
    void Initialize() override {}
};

}  // namespace game

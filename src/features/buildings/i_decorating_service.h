#pragma once

#include <string_view>

namespace game {

// The decorations that the player owns.
class IDecoratingService {
public:
    virtual ~IDecoratingService() = default;
    virtual bool IsDecoration(std::string_view id) const = 0;
    virtual void OpenDecoration(std::string_view id) = 0;
};

class NoDecorating : public IDecoratingService {
public:
    bool IsDecoration(std::string_view) const override { return false; }
    void OpenDecoration(std::string_view) override {}
};

}  // namespace game

#pragma once

namespace game {

// The healing of the twisted park, area by area.
class ITwistedAreaServiceAdapter {
public:
    virtual ~ITwistedAreaServiceAdapter() = default;
    virtual bool IsAllAreasHealed() const = 0;
};

class NoTwistedAreas : public ITwistedAreaServiceAdapter {
public:
    bool IsAllAreasHealed() const override { return false; }
};

}  // namespace game

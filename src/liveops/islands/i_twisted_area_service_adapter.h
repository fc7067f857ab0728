#pragma once

namespace game {

class Area;

// The healing of the twisted park, area by area.
class ITwistedAreaServiceAdapter {
public:
    virtual ~ITwistedAreaServiceAdapter() = default;
    virtual bool IsAllAreasHealed() const = 0;
    // Null when there is none.
    virtual const Area* NextAreaToUnlock() const = 0;
    virtual void UnlockNextArea() = 0;
};

class NoTwistedAreas : public ITwistedAreaServiceAdapter {
public:
    bool IsAllAreasHealed() const override { return false; }
    const Area* NextAreaToUnlock() const override { return nullptr; }
    void UnlockNextArea() override {}
};

}  // namespace game

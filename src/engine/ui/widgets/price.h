#pragma once

#include <vector>

#include "engine/input/pointer_event.h"
#include "engine/scene/object.h"

namespace engine {

// What a tap on the button around it costs, or decides for good. The button takes a press only once this has stood
// there, as it is, for as long as one needs to read it: a panel may come up under a finger, a clock change a price.
class Price : public Component, public ILateUpdated {
public:
    // What tells it: labels and images. Without any, all of its object.
    std::vector<Ref<Object>> Told;
    // One look is enough: for what is paid all the time.
    bool IsSmall = false;
    // It comes up over things that he may be about to tap. Who means it so soon knows where it will be, and hits its
    // middle.
    bool CoversOthers = false;
    // He is used to a button there that costs nothing: he needs as long as for one that comes up below his finger.
    bool IsUnexpected = false;
    RECORD_FROM(Component, Price, Told, IsSmall, CoversOthers, IsUnexpected)

    // Whether he had read it when he decided on the press.
    bool TakesPress(const PointerEvent& event) const;
    // It was clicked: he sees what that has brought before he pays again.
    void WasTaken();

    void OnLateUpdate() override;

protected:
    void OnEnabled() override;

private:
    void IsNew(double seconds);
    void ReadUntil(double time);
    size_t Words() const;
    bool HasMoved();
    bool IsMiddle(Vector2 point) const;
    bool IsUnderFinger() const;
    bool IsCovered() const;

    double _newAt = 0;
    double _readAt = 0;
    size_t _words = 0;
    Vector2 _place;
};

}  // namespace engine

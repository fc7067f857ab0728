#pragma once

#include <vector>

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
    // He is used to a button there that costs nothing: he needs as long as for one that comes up below his finger.
    bool IsUnexpected = false;
    RECORD_FROM(Component, Price, Told, IsSmall, IsUnexpected)

    // Whether it has been read when the button is pressed. Taps that began on something else never count.
    bool TakesPress(bool isForIt);
    // It was clicked. The second tap of a double one is none, but more may follow.
    void WasTaken();

    void OnLateUpdate() override;

protected:
    void OnEnabled() override;

private:
    // Seconds.
    static constexpr double kLook = 0.15;
    static constexpr double kReading = 0.6;
    static constexpr double kSurprised = 1;
    static constexpr double kAiming = 0.3;  // a tap that comes sooner was meant for what lay there before
    static constexpr double kDoubleTap = 0.2;
    static constexpr double kSlowDoubleTap = 0.4;

    void IsNew(double seconds);
    // It has come up where he taps. He needs longer to see it, and until then the button is grey.
    void Surprise();
    void WaitUntil(double time);
    void ShowWait() const;
    size_t Words() const;
    bool HasMoved();
    bool IsUnderFinger() const;
    bool IsCovered() const;

    double _newAt = 0;
    double _readAt = 0;
    size_t _words = 0;
    Vector2 _place;
};

}  // namespace engine

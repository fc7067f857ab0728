#pragma once

#include <string>

namespace game {

// What the rules of the twisted park have to show.
class ITwistedParkPresenter {
public:
    static constexpr int kAtOnce = 0;    // answers a tap
    static constexpr int kInTurn = 400;  // waits with the other windows of events

    virtual ~ITwistedParkPresenter() = default;

    // The park's window; without an id, it shows the park alone.
    virtual void OpenPark(const std::string& liveOpsId, bool selectMapTab, int priority) = 0;
    // As the window of a live op.
    virtual bool IsParkOpen() const = 0;
    // Colour spreads over an area that has just been healed; then the window that says so.
    virtual void PlayHealAnimation(int areaIndex) = 0;
    // What wasn't healed grows over; then the words that nothing is lost.
    virtual void ShowRegrowth() = 0;
};

}  // namespace game

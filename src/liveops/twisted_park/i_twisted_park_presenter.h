#pragma once

#include <string>

namespace game {

// What the twisted park's rules need to show.
class ITwistedParkPresenter {
public:
    static constexpr int kAtOnce = 0;    // for windows that answer a tap
    static constexpr int kInTurn = 400;  // for windows that wait in the queue with those of other events

    virtual ~ITwistedParkPresenter() = default;

    // Opens the park's window. With an empty id it shows only the park, without an event.
    virtual void OpenPark(const std::string& liveOpsId, bool selectMapTab, int priority) = 0;
    // Whether the park's window is open for a live op.
    virtual bool IsParkOpen() const = 0;
    // Lets colour spread over an area that has just been healed, and then opens a window that tells so.
    virtual void PlayHealAnimation(int areaIndex) = 0;
    // Lets the areas that weren't healed grow over. The event's farewell follows, and explains it.
    virtual void ShowRegrowth() = 0;
};

}  // namespace game

#pragma once

#include "liveops/events/i_main_event_lessons.h"
#include "liveops/events/show/pelko_show_service.h"

namespace game {

class IShowLessons;

class MainEventLessons final : public IMainEventLessons {
public:
    explicit MainEventLessons(PelkoShowService& shows) : _shows(shows) {}

    IShowLessons* Show() override { return _shows.GetActiveProcessor(); }
    bool IsLotteryActive() const override { return false; }  // the shell wheel isn't built yet

private:
    const PelkoShowService& _shows;
};

}  // namespace game

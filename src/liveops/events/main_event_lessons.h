#pragma once

#include "liveops/events/i_main_event_lessons.h"
#include "liveops/events/sand/lottery_service.h"
#include "liveops/events/sweets/dovoredo_varu_service.h"
#include "liveops/events/tour/pelko_show_service.h"
#include "save/sections/live_ops_data.h"

namespace game {

class MainEventLessons final : public IMainEventLessons {
public:
    MainEventLessons(PelkoShowService& tours, DovoredoVaruService& sweets, LotteryService& sand)
        : _tours(tours), _sweets(sweets), _sand(sand) {}

    ITourLessons* Tour() override { return _tours.GetActiveProcessor(); }
    ISweetsLessons* Sweets() override { return _sweets.GetActiveProcessor(); }
    ISandLessons* Sand() override { return _sand.GetActiveProcessor(); }
    bool IsSandActive() const override {
        const LotteryProcessor* lottery = _sand.GetActiveProcessor();
        return lottery && lottery->Data().Status == LiveOpsStatus::Active;
    }

private:
    const PelkoShowService& _tours;
    const DovoredoVaruService& _sweets;
    const LotteryService& _sand;
};

}  // namespace game

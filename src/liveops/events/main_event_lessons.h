#pragma once

#include "liveops/events/i_main_event_lessons.h"
#include "liveops/events/lottery/lottery_service.h"
#include "liveops/events/luck/dovoredo_varu_service.h"
#include "liveops/events/show/pelko_show_service.h"
#include "save/sections/live_ops_data.h"

namespace game {

class MainEventLessons final : public IMainEventLessons {
public:
    MainEventLessons(PelkoShowService& shows, DovoredoVaruService& lucks, LotteryService& lotteries)
        : _shows(shows), _lucks(lucks), _lotteries(lotteries) {}

    IShowLessons* Show() override { return _shows.GetActiveProcessor(); }
    ILuckLessons* Luck() override { return _lucks.GetActiveProcessor(); }
    ILotteryLessons* Lottery() override { return _lotteries.GetActiveProcessor(); }
    bool IsLotteryActive() const override {
        const LotteryProcessor* lottery = _lotteries.GetActiveProcessor();
        return lottery && lottery->Data().Status == LiveOpsStatus::Active;
    }

private:
    const PelkoShowService& _shows;
    const DovoredoVaruService& _lucks;
    const LotteryService& _lotteries;
};

}  // namespace game

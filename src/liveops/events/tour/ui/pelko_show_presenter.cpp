/*
 * Turns the tour's events into windows and flights on the UI. The start window and the points go
 * out at once, while the final reward is told through the news, so it can be told again after a
 * restart. Both ways of telling end in QueueFinish, which looks up the step and queues the reward
 * window.
 */
#include "liveops/events/tour/ui/pelko_show_presenter.h"

#include "framework/rewards/reward_entry.h"
#include "liveops/events/tour/ui/pelko_show_rewards.h"
#include "liveops/events/tour/ui/pelko_show_view_model.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/live_ops_type.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/constants.h"
#include "ui/counters/shown_wallet.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/sequence/news.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

PelkoShowPresenter::PelkoShowPresenter(UIService& ui, UIAnimationsManager& flights, const IConfigManager& configs,
                                       ShownWallet& wallet, News& news)
    : _ui(ui), _flights(flights), _configs(configs), _wallet(wallet), _news(news) {
    // After a restart of the game, the items for the board lie there already.
    news.TellBy(NewsKind::TourFinish, [this](const std::string& id) { return QueueFinish(id, nullptr); });
}

void PelkoShowPresenter::OpenWindow(const std::string& id) {
    _ui.ShowWindow<PelkoShowViewModel>([id](PelkoShowViewModel& window) { window.Init(id); });
}

void PelkoShowPresenter::ShowPoints(const EntityPtr& source, int points) {
    _flights.SendLiveOpsPointsToUI(source, points, LiveOpsType::PelkoShow, LiveOpsType::PelkoShow).Forget();
}

void PelkoShowPresenter::ShowFinish(const std::string& stepId, std::shared_ptr<RewardObject> items) {
    // The teller moves the items out, so it can hand them over only once.
    _news.Tell(NewsKind::TourFinish, stepId, [&](const std::string& id) { return QueueFinish(id, std::move(items)); });
}

// The queue opens it when the tour's window has closed.
GameActionPtr PelkoShowPresenter::QueueFinish(const std::string& stepId, std::shared_ptr<RewardObject> items) {
    const auto* step = _configs.Get<PelkoShowStepConfig>(stepId);
    // An id without a config gives null and queues no window.
    if (!step) return nullptr;
    // The reward is withheld from the shown counters when the window is queued, not when it opens.
    // The lambda carries the result until SetData takes it, and the exchange leaves nothing behind
    // for a second call.
    auto fill = [step, items, paid = _wallet.Withhold(CombineResources(step->RewardsIDs, step->RewardsCounts))](
                    PelkoShowFinalRewardViewModel& window) mutable {
        window.SetData(step->RewardsIDs, step->RewardsCounts, items, std::exchange(paid, {}));
    };
    return _ui.ShowWindow<PelkoShowFinalRewardViewModel>(fill, Constants::UI::kReward);
}

}  // namespace game

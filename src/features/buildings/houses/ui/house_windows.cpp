/*
 * Opens the windows for a finished house, for the first spare part made for it and for a new rank.
 * The constructor subscribes to the house and merge events and registers the teller of house news,
 * so the object has to exist before those events come. A finished house goes from
 * OnHouseActivation through the news to ShowBuilt, while a new rank comes in through
 * ShowHouseLevelUpPopup.
 */
#include "features/buildings/houses/ui/house_windows.h"

#include <algorithm>

#include "board/entities/entity_lists.h"
#include "board/merging/merge.h"
#include "controllers/i_entity_controller.h"
#include "features/buildings/houses/house_rank.h"
#include "features/buildings/houses/ui/windows/house_built_popup_view_model.h"
#include "features/buildings/houses/ui/windows/house_info_popups.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/entities/building_configs.h"
#include "save/constants.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "ui/counters/shown_wallet.h"
#include "ui/sequence/news.h"
#include "ui/sequence/show_on_board.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

namespace {

// For this long the player sees a new house, or its new star, before a window opens.
constexpr float kHouseSeconds = 2;
constexpr float kStarSeconds = 0.9f;
// One less than kOpening, which the rating explanation uses, so the two windows don't share a
// priority.
constexpr int kBuiltPriority = Constants::UI::kOpening - 1;

}  // namespace

HouseWindows::HouseWindows(const GameState& state, IEntityController& entities, UIService& ui, IEventRouter& events,
                           ShownWallet& wallet, News& news)
    : _state(state), _entities(entities), _ui(ui), _wallet(wallet), _news(news) {
    // News carries only an id, so the house is looked up when its turn comes. If it is no longer
    // in the state, the result is null and no window opens.
    news.TellBy(NewsKind::House, [this](const std::string& id) {
        const EntityPtr house = FirstWithId(_state, id);
        return house ? ShowBuilt(house) : nullptr;
    });
    // The event doesn't wait for its handlers, so the task is let go with Forget.
    events.Get<HouseActivatedEvent>()
        .Subscribe([this](const EntityPtr& house) { OnHouseActivation(house).Forget(); })
        .AddTo(_subscriptions);
    events.Get<MergeEvent>().Subscribe([this](const Merge& merge) { OnMerge(merge.ForGood()); }).AddTo(_subscriptions);
}

Task<> HouseWindows::OnHouseActivation(EntityPtr house) {
    // A house that was loaded with all its parts isn't celebrated in any other way.
    ShowOnBoard(_ui, house, kHouseSeconds);
    // This leads to ShowBuilt, which withholds the rewards from the shown wallet. Told after the
    // collection, it could let the counters show them too soon.
    _news.Tell(NewsKind::House, house->Id());
    return _entities.CollectBuiltHouseRewards(house->X(), house->Y());
}

GameActionPtr HouseWindows::ShowBuilt(const EntityPtr& house) {
    const auto& config = house->ConfigAs<HouseConfig>();
    // Holds back the amounts that the house's config lists as rewards, until the window takes
    // charge of them.
    ShownWallet::Withheld rewards =
        _wallet.Withhold(CombineResources(config.BuiltRewardResourceIDs, config.BuiltRewardResourceValues));
    // The withheld rewards move into the lambda and from there into the window. The exchange
    // leaves an empty value behind, so they are handed over once; it changes the capture, hence
    // mutable.
    auto fill = [house, rewards = std::move(rewards)](HouseBuiltPopupViewModel& window) mutable {
        window.SetEntity(*house, std::exchange(rewards, {}));
    };
    return _ui.ShowWindow<HouseBuiltPopupViewModel>(std::move(fill), kBuiltPriority);
}

// When the player makes his first spare part for a new house, this explains what it is for. It stops when he has used
// one.
void HouseWindows::OnMerge(const Entities& made) {
    // All houses are looked at, since one merge can make spare parts for more than one.
    for (const EntityPtr& house : _state.Entities) {
        auto isSpare = [&house](const EntityPtr& part) { return IsSparePartFor(*house, *part); };
        if (house->Type != EntityType::House || std::ranges::none_of(made, isSpare)) continue;
        const auto& component = house->Get<HouseComponent>();
        // The insert stands last, so a house is marked as explained only when its window is about
        // to open. A house with rank 0 but progress 5 is skipped unmarked, and one that is already
        // in the set fails the insert.
        if (component.Rank > 0 || component.RankProgress > 0 || !_explained.insert(house->Id()).second) continue;
        _ui.ShowWindow<HouseRatingInfoPopupViewModel>([house](auto& window) { window.Init(*house); },
                                                      Constants::UI::kOpening)
            ->Subject = _ui.ThisMap();
    }
}

void HouseWindows::ShowHouseLevelUpPopup(const EntityPtr& house) {
    // A sequence keeps the order: the house shines for kStarSeconds, and then the window opens.
    // Both steps capture the pointer by value, because they run after this method has returned.
    _ui.CreateSequence(kInputPriority)
        .PlayEffect([house] { Shine(*house); }, kStarSeconds)
        .ShowWindow<HouseLevelUpPopupViewModel>([house](auto& window) { window.Init(*house); })
        .BuildAndSchedule();
}

}  // namespace game

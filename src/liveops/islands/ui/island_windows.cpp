#include "liveops/islands/ui/island_windows.h"

#include "board/entities/entity_lists.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/ui/windows/live_ops_end_confirmation_view_model.h"
#include "liveops/framework/ui/windows/live_ops_subjects.h"
#include "liveops/islands/ui/book/expeditions_book_view_model.h"
#include "liveops/islands/ui/island_end_windows.h"
#include "liveops/islands/ui/island_reward_windows.h"
#include "liveops/islands/views/flag_view_visual.h"
#include "offers/ui/rewards/reward_windows.h"
#include "save/config/entity_type.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/chain_configs.h"
#include "save/constants.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/visual_of.h"
#include "ui/counters/shown_wallet.h"
#include "ui/sequence/show_on_board.h"
#include "ui/sequence/show_window_soon.h"

namespace game {

using namespace engine;

namespace {

constexpr float kFlagRiseTime = 1.2f;
constexpr float kTreasureSeconds = 2;
// A find, and what the captain says to it, come before the quest that it may end.
constexpr int kFindPriority = Constants::UI::kQuest - 50;

}  // namespace

std::shared_ptr<GameAction> IslandWindows::ShowFind(const Find& find) {
    const Subject isNews = [isUntold = find.IsUntold, thisMap = _ui.ThisMap()] {
        return isUntold() ? thisMap() : Presence::Gone;
    };
    const bool hasWords = find.Index > 0 || find.IsLast;
    auto story = CreateCelebration(_ui, _sequencer, kFindPriority);
    story.Build()->Subject = isNews;
    if (!find.IsPrizeSeen) {
        const EntityPtr treasure = find.IsLast ? FirstWithId(_state, find.Reward.EntityID) : nullptr;
        if (treasure) ShowOnBoard(_ui, treasure, kTreasureSeconds);
        ShowPrize(find, story);
        story.Build()->OnSeen = hasWords ? find.OnPrizeSeen : find.OnTold;
        story.BuildAndSchedule();
        if (!hasWords) return story.Build();
        story.Create(kFindPriority + 1).Build()->Subject = isNews;
    }
    SayWords(find, story);
    story.Build()->OnSeen = find.OnTold;
    story.BuildAndSchedule();
    return story.Build();
}

void IslandWindows::ShowPrize(const Find& find, UIService::SequenceBuilder& story) {
    const LiveOpsIslandRewardConfig* reward = &find.Reward;
    auto paid = _wallet.Withhold(CombineResources(reward->RewardIDs, reward->RewardCounts));
    story.ShowWindow<ExploredMainChainEntityViewModel>(
        [chain = &find.Chain.Entities, index = find.Index, reward, paid](auto& window) mutable {
            window.Init(*chain, index, *reward, std::exchange(paid, {}));
        });
}

void IslandWindows::SayWords(const Find& find, UIService::SequenceBuilder& story) {
    const ExpeditionConfig& expedition = find.Expedition;
    const LiveOpsIslandRewardConfig* finalReward = find.FinalReward;
    if (find.Index > 0) story.ShowDialogue(expedition.EntitiesOpenDialoguesKeys.at(find.Index - 1), kFindPriority);
    if (!find.IsLast) return;
    if (finalReward && find.IsRepeat) {
        story.ShowWindow<MainOfferRewardPopUpViewModel>([finalReward](auto& window) {
            window.Init(nullptr, RewardPopupVisualType::Islands);
            window.FillRewards(CombineResources(finalReward->RewardIDs, finalReward->RewardCounts));
        });
    } else if (finalReward) {
        story.ShowWindow<ChainFinishedEntityViewModel>([finalReward](auto& window) { window.SetData(*finalReward); });
    }
    story.ShowDialogue(
        find.IsRepeat ? expedition.LastEntityOpenFinalDialogueFallback : expedition.LastEntityOpenFinalDialogueMain,
        kFindPriority);
}

void IslandWindows::ShowNewArea(const EntityPtr& totem, const LiveOpsIslandRewardConfig& reward,
                                const std::function<void()>& reveal) {
    auto story = _ui.CreateSequence(Constants::UI::kLevel);
    story.Build()->Append(
        {_actions.WaitForEntityDestroyAction(totem->View), _actions.SpawnIslandBridgeAction(totem->Id())});
    auto paid = _wallet.Withhold(CombineResources(reward.RewardIDs, reward.RewardCounts));
    story.ShowWindow<NewAreaOpenedViewModel>([reward = &reward, paid](NewAreaOpenedViewModel& window) mutable {
        window.Init(*reward, std::exchange(paid, {}));
    });
    reveal();
    // The flag stands beside the wishing post.
    EntityPtr flag = FirstOfType(_state, EntityType::IslandFlag);
    if (flag && FirstOfType(_state, EntityType::StaticRandomSourceGenerator)) {
        auto rise = [flag] {
            if (auto* visual = VisualOf<FlagViewVisual>(*flag)) visual->RiseFlag();
        };
        story.MoveCameraTo(flag).PlayEffect(rise, kFlagRiseTime);
    }
    story.BuildAndSchedule();
}

std::shared_ptr<GameAction> IslandWindows::ShowEnd(End end) {
    auto fill = [this, end](LiveOpsIslandEndViewModel& window) {
        const RewardEntries prizes = end.Prizes();
        auto handOver = [this, prizes, handOver = end.HandOver] {
            ShownWallet::Withheld paid = _wallet.Withhold(prizes);
            handOver();
            return paid;
        };
        window.Init(end.Expedition.LevelId, prizes, std::move(handOver), end.SayFarewell());
    };
    GameActionPtr request = _ui.ShowWindow<LiveOpsIslandEndViewModel>(fill, Constants::UI::kSpecialFinish);
    request->Subject = _ui.ThisMap();
    request->Topic = end.Island.Id();
    const bool isCalledTo = _lastCall && _lastCall->Owner().IsActive();
    request->Haste = end.IsAskedFor || isCalledTo ? Haste::Now : Haste::Whenever;
    return request;
}

std::shared_ptr<GameAction> IslandWindows::SayFarewell(const BaseLiveOpsProcessor& island,
                                                       const ExpeditionConfig& expedition,
                                                       std::function<void()> onBookOpened) {
    auto openBook = [&expedition, onBookOpened = std::move(onBookOpened)](ExpeditionsBookViewModel& book) {
        onBookOpened();  // first: the book asks how the island's week stands
        book.Init(nullptr, expedition.Id);
    };
    auto farewell = _ui.CreateSequence(Constants::UI::kSpecialFinish);
    AnnounceEnd(*farewell.Build(), island);
    farewell.Build()->Subject = _ui.ThisMap();
    farewell.ShowWindow<ExpeditionsBookViewModel>(openBook)
        .ShowDialogue(expedition.FinalDialogueKey, Constants::UI::kSpecialFinish)
        .BuildAndSchedule();
    return farewell.Build();
}

std::shared_ptr<GameAction> IslandWindows::ShowLastChanceAtHome(const BaseLiveOpsProcessor& island,
                                                                std::function<void()> onOpened,
                                                                std::function<void()> onTravel,
                                                                std::function<void()> onFinish) {
    auto offer = [this, onOpened, onTravel, onFinish](LiveOpsIslandEndWithButtonViewModel& window) {
        window.AlternativeDesc = false;
        window.Init(onTravel,
                    [this, offered = Ref(window), onTravel, onFinish] { ConfirmTheEnd(offered, onTravel, onFinish); });
        onOpened();
        _lastCall = &window;
    };
    GameActionPtr request = _ui.ShowWindow<LiveOpsIslandEndWithButtonViewModel>(offer, Constants::UI::kSpecialFinish);
    Announce(*request, island);
    return request;
}

void IslandWindows::ConfirmTheEnd(Ref<LiveOpsIslandEndWithButtonViewModel> offer, std::function<void()> onTravel,
                                  std::function<void()> onFinish) {
    auto closing = [offer](const std::function<void()>& goOn) {
        return [offer, goOn] {
            if (offer) offer->Close();
            goOn();
        };
    };
    _ui.ShowWindow<LiveOpsEndConfirmationViewModel>(
        [travel = closing(onTravel), finish = closing(onFinish)](LiveOpsEndConfirmationViewModel& question) {
            question.AlternativeDesc = false;
            question.Init(travel, finish);
        });
}

void IslandWindows::ShowLastChanceOnIsland(const BaseLiveOpsProcessor& island) {
    GameActionPtr request = _ui.ShowWindow<LiveOpsIslandEndWithButtonViewModel>(
        [](LiveOpsIslandEndWithButtonViewModel& window) {
            window.AlternativeDesc = true;
            window.Init({}, {});
        },
        Constants::UI::kSpecial);
    Announce(*request, island);
    // At home he is offered the way back instead.
    request->Subject = [stage = request->Subject, onIsland = _ui.ThisMap()] {
        return onIsland() == Presence::Here ? stage() : Presence::Gone;
    };
}

}  // namespace game

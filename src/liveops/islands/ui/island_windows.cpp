/*
 * Turns island events into windows, dialogues and effects, queued as sequences with priorities.
 * Finds and new areas go through the news, which can also ask for them again by id, with the
 * tellers that the constructor registers. Currency that has already been paid is withheld from the
 * shown wallet while a sequence is built, and the window that shows the prize receives the
 * withheld part for its flight. The end of the event passes through the last chance, the end
 * window and the farewell, each of which returns its request to the caller.
 */
#include "liveops/islands/ui/island_windows.h"

#include "board/entities/entity_lists.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/ui/windows/live_ops_end_confirmation_view_model.h"
#include "liveops/framework/ui/windows/live_ops_subjects.h"
#include "liveops/islands/live_ops_islands_service.h"
#include "liveops/islands/ui/book/expeditions_book_view_model.h"
#include "liveops/islands/ui/island_end_windows.h"
#include "liveops/islands/ui/island_reward_windows.h"
#include "liveops/islands/views/flag_view_visual.h"
#include "offers/ui/rewards/reward_windows.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/chain_configs.h"
#include "save/config/world/quest_configs.h"
#include "save/constants.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/visual_of.h"
#include "ui/counters/shown_wallet.h"
#include "ui/sequence/news.h"
#include "ui/sequence/show_on_board.h"

namespace game {

using namespace engine;

namespace {

constexpr float kFlagRiseTime = 1.2f;
constexpr float kTreasureSeconds = 2;
// The windows of a find come before those of a quest that the find has completed.
constexpr int kFindPriority = Constants::UI::kQuest - 50;

}  // namespace

// Registers how to tell a find or an opened area from its id alone. Both callbacks capture this
// object, so it has to live as long as the news may call them.
IslandWindows::IslandWindows(UIService& ui, IGameActionCreator& actions, GameState& state, ShownWallet& wallet,
                             News& news, const IConfigManager& configs, Lazy<LiveOpsIslandsService> islands)
    : _ui(ui), _actions(actions), _state(state), _wallet(wallet), _news(news), _configs(configs) {
    // The service is lazy and is resolved when a find is told, not during construction. Without an
    // active island, or if its chain doesn't know the id, there is nothing to tell and the result
    // is null.
    news.TellBy(NewsKind::Find, [this, islands](const std::string& id) -> GameActionPtr {
        const LiveOpsIslandProcessor* island = islands->GetActiveProcessor();
        const std::optional<Find> find = island ? island->ChainHandler().DescribeFind(id) : std::nullopt;
        return find ? ShowFind(*find) : nullptr;
    });
    news.TellBy(NewsKind::IslandArea, [this, &configs](const std::string& id) -> GameActionPtr {
        const auto* reward = configs.Get<LiveOpsIslandRewardConfig>(id);
        if (!reward) return nullptr;
        auto story = _ui.CreateSequence(Constants::UI::kLevel);
        // Just the prize is told again here; the bridge, the reveal and the flag belong to
        // ShowNewArea.
        ShowAreaPrize(*reward, story);
        story.BuildAndSchedule();
        return story.Build();
    });
}

// The news decides whether to call ShowFind. The entity's id is the key under which the prize and
// the words are later marked.
void IslandWindows::TellOfFind(const Find& find) {
    _news.Tell(NewsKind::Find, find.Reward.EntityID, [this, &find](const std::string&) { return ShowFind(find); });
}

// A find is told in up to two sequences, the prize and then the words, so that the news can track
// them separately. If the prize has been seen already, only the words are queued.
GameActionPtr IslandWindows::ShowFind(const Find& find) {
    // This must match the conditions in SayWords. The first item of a longer chain, with index 0,
    // has no words; index 1 has a dialogue, and the last item has an ending even when its index is
    // 0.
    const bool hasWords = find.Index > 0 || find.IsLast;
    auto story = _ui.CreateSequence(kFindPriority);
    if (!_news.IsPrizeSeen(NewsKind::Find, find.Reward.EntityID)) {
        // Only the last item is pointed out on the board, and only if it is still there.
        const EntityPtr treasure = find.IsLast ? FirstWithId(_state, find.Reward.EntityID) : nullptr;
        if (treasure) ShowOnBoard(_ui, treasure, kTreasureSeconds);
        ShowPrize(find, story);
        story.BuildAndSchedule();
        if (!hasWords) return story.Build();
        _news.ShowsPrize(*story.Build(), NewsKind::Find, find.Reward.EntityID);
        // Starts a second sequence in the same builder, so Build returns the words from here on. A
        // lower number comes first, so adding 1 puts the words behind the prize.
        story.Create(kFindPriority + 1);
    }
    SayWords(find, story);
    _news.SaysWords(*story.Build(), NewsKind::Find, find.Reward.EntityID);
    story.BuildAndSchedule();
    return story.Build();
}

void IslandWindows::ShowPrize(const Find& find, UIService::SequenceBuilder& story) {
    const LiveOpsIslandRewardConfig* reward = &find.Reward;
    // Withheld now and not when the window opens, so the counters don't show the payment while the
    // window waits in the queue.
    auto paid = _wallet.Withhold(CombineResources(reward->RewardIDs, reward->RewardCounts));
    story.ShowWindow<ExploredMainChainEntityViewModel>(
        [chain = &find.Chain.Entities, index = find.Index, reward, paid](auto& window) mutable {
            // The exchange passes the withheld amount on and leaves the callback with an empty
            // one, so that the window alone decides when this part is released.
            window.Init(*chain, index, *reward, std::exchange(paid, {}));
        });
}

void IslandWindows::SayWords(const Find& find, UIService::SequenceBuilder& story) {
    const ExpeditionConfig& expedition = find.Expedition;
    const LiveOpsIslandRewardConfig* finalReward = find.FinalReward;
    // The dialogues belong to the steps after the first item, so they are shifted by one: index 1
    // takes key 0, and index 3 takes key 2. The list needs an entry for each later item, or at()
    // throws.
    if (find.Index > 0) story.ShowDialogue(expedition.EntitiesOpenDialoguesKeys.at(find.Index - 1), kFindPriority);
    if (!find.IsLast) return;
    // On a repeat the final reward is listed in the general reward popup. The first time it gets
    // the window for a finished chain, which also spawns the reward object. Without a final reward
    // both are skipped and the closing dialogue still follows.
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
    _news.Tell(NewsKind::IslandArea, reward.Id, [&](const std::string&) {
        auto story = _ui.CreateSequence(Constants::UI::kLevel);
        // These steps go in before the prize window, so the totem is gone and the bridge has
        // appeared when the window opens.
        story.Build()->Append(
            {_actions.WaitForEntityDestroyAction(totem->View), _actions.SpawnIslandBridgeAction(totem->Id())});
        ShowAreaPrize(reward, story);
        // Has to run before the searches below, which look at the board as the reveal leaves it.
        reveal();
        // The flag rises when the area with the wishing post is open, since it stands there.
        EntityPtr flag = FirstOfType(_state, EntityType::IslandFlag);
        if (flag && FirstOfType(_state, EntityType::StaticRandomSourceGenerator)) {
            auto rise = [flag] {
                // The visual is looked up when the effect plays, and may be missing then.
                if (auto* visual = VisualOf<FlagViewVisual>(*flag)) visual->RiseFlag();
            };
            story.MoveCameraTo(flag).PlayEffect(rise, kFlagRiseTime);
        }
        story.BuildAndSchedule();
        return story.Build();
    });
}

// Used both for a fresh opening and for telling it again. The callback keeps a pointer to the
// reward, so the config must outlive the queued window.
void IslandWindows::ShowAreaPrize(const LiveOpsIslandRewardConfig& reward, UIService::SequenceBuilder& story) {
    auto paid = _wallet.Withhold(CombineResources(reward.RewardIDs, reward.RewardCounts));
    story.ShowWindow<NewAreaOpenedViewModel>([reward = &reward, paid](NewAreaOpenedViewModel& window) mutable {
        window.Init(*reward, std::exchange(paid, {}));
    });
}

// The end data is copied into the callbacks, since they run after this method has returned.
std::shared_ptr<GameAction> IslandWindows::ShowEnd(End end) {
    // Of the news that he hasn't seen, only those about the treasure and the pass's portrait are still worth telling at
    // home.
    const std::string& treasure = _configs.Get<EntityChainConfig>(end.Expedition.MainChainID)->Entities.back();
    // Keeps all news of the pass's portrait. A quest passes if its extra data names the treasure,
    // and other kinds pass if their own id is the treasure. A quest without a config is dropped.
    _news.TellHere(end.Expedition.LevelId, [&](const NewsItem& item) {
        if (item.Kind == NewsKind::PassPortrait) return true;
        if (item.Kind != NewsKind::Quest) return item.Id == treasure;
        const auto* quest = _configs.Get<ProgressQuestConfig>(item.Id);
        return quest && quest->ExtraData == treasure;
    });
    auto fill = [this, end](LiveOpsIslandEndViewModel& window) {
        // The prizes are worked out when the window is filled, and the same list is shown,
        // withheld and handed over.
        const RewardEntries prizes = end.Prizes();
        auto handOver = [this, prizes, handOver = end.HandOver] {
            // Withholding comes before the payment, otherwise the counters would jump ahead of the
            // flight. The window calls this on closing and gives the result to its animator.
            ShownWallet::Withheld paid = _wallet.Withhold(prizes);
            handOver();
            return paid;
        };
        window.Init(end.Expedition.LevelId, prizes, std::move(handOver), end.SayFarewell);
    };
    GameActionPtr request = _ui.ShowWindow<LiveOpsIslandEndViewModel>(fill, Constants::UI::kSpecialFinish);
    request->Subject = _ui.ThisMap();
    request->Topic = end.Island.Id();
    // The reference is null until the offer at home has been open, so it is tested before its
    // owner. An offer that is still on screen makes the end window come at once.
    const bool isCalledTo = _lastCall && _lastCall->Owner().IsActive();
    request->Haste = end.IsAskedFor || isCalledTo ? Haste::Now : Haste::Whenever;
    return request;
}

// Queues the log and the final dialogue as one sequence. If the log has been seen, only the
// dialogue is left.
std::shared_ptr<GameAction> IslandWindows::SayFarewell(Farewell farewell) {
    auto story = _ui.CreateSequence(Constants::UI::kSpecialFinish);
    GameSequence& steps = *story.Build();
    AnnounceEnd(steps, farewell.Island);
    // Set after AnnounceEnd, so that this subject is the one that stands.
    steps.Subject = _ui.ThisMap();
    steps.OnStepSeen = std::move(farewell.OnLogSeen);
    const ExpeditionConfig& expedition = farewell.Expedition;
    if (!farewell.IsLogSeen) {
        steps.Haste = Haste::Urgent;  // the next event island can't start before this
        story.ShowWindow<ExpeditionsBookViewModel>(
            [&expedition, onOpened = std::move(farewell.OnLogOpened)](ExpeditionsBookViewModel& book) {
                onOpened();  // first, because the book asks for the event's status
                book.Init(nullptr, expedition.Id);
            });
    }
    story.ShowDialogue(expedition.FinalDialogueKey, Constants::UI::kSpecialFinish).BuildAndSchedule();
    return story.Build();
}

std::shared_ptr<GameAction> IslandWindows::ShowLastChanceAtHome(const BaseLiveOpsProcessor& island,
                                                                std::function<void()> onOpened,
                                                                std::function<void()> onTravel,
                                                                std::function<void()> onFinish) {
    // Accepting travels to the island. Declining opens the question above this window, which stays
    // open because AlternativeDesc is false.
    auto offer = [this, onOpened, onTravel, onFinish](LiveOpsIslandEndWithButtonViewModel& window) {
        window.AlternativeDesc = false;
        window.Init(onTravel,
                    [this, offered = Ref(window), onTravel, onFinish] { ConfirmTheEnd(offered, onTravel, onFinish); });
        onOpened();
        // ShowEnd reads this to learn whether the player is looking at the offer.
        _lastCall = &window;
    };
    GameActionPtr request = _ui.ShowWindow<LiveOpsIslandEndWithButtonViewModel>(offer, Constants::UI::kSpecialFinish);
    Announce(*request, island);
    return request;
}

void IslandWindows::ConfirmTheEnd(Ref<LiveOpsIslandEndWithButtonViewModel> offer, std::function<void()> onTravel,
                                  std::function<void()> onFinish) {
    // Wraps an answer so that the offer below closes before the answer takes effect. The offer may
    // have gone in the meantime, so the reference is tested first.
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
            // There is nothing to travel to or confirm here, and Cancel closes the window by
            // itself when AlternativeDesc is true.
            window.Init({}, {});
        },
        Constants::UI::kSpecial);
    Announce(*request, island);
    // At home the player gets another window, which offers him to travel back.
    request->Subject = [stage = request->Subject, onIsland = _ui.ThisMap()] {
        return onIsland() == Presence::Here ? stage() : Presence::Gone;
    };
}

}  // namespace game

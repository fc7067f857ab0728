/*
 * Runs the pass window of the main event, which also shows the items of the event's chain. OnInit
 * looks up the event, its pass and its chain in that order and stops with an error at the first
 * one missing. Then it shows the chain and starts CollectFinds, which collects the rewards for
 * explored items one after another. The timer, the help and the items book all depend on the event
 * found there.
 */
#include "features/progression/battle_pass/ui/variants/custom_battle_pass_view_model.h"

#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "features/progression/battle_pass/battle_pass_service.h"
#include "features/progression/battle_pass/ui/battle_pass_view_model.h"
#include "features/progression/items_book/ui/exploration_reward_actions.h"
#include "liveops/events/i_main_live_ops_item_book_service.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/framework/ui/exploration/exploration_view_model.h"
#include "liveops/framework/ui/items_book/main_live_ops_items_book_popup_view_model.h"
#include "liveops/framework/ui/windows/live_ops_window_closer.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/config/world/chain_configs.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/sequence/ui_service.h"
#include "ui/view_models/icon_path.h"
#include "ui/widgets/pointer_event_propagator.h"

DEFINE_RECORD(game::CustomBattlePassViewModel::ExplorationTemplate)
DEFINE_COMPONENT(game::CustomBattlePassViewModel)

namespace game {

using namespace engine;

void CustomBattlePassViewModel::Construct(UIService& ui, BattlePassService& passes, EntityChainService& chains,
                                          ExplorationRewardActions& findRewards, IMainLiveOpsService& mainLiveOps,
                                          IMainLiveOpsItemBookService& itemBooks, IConfigManager& configs) {
    _ui = &ui;
    _passes = &passes;
    _chains = &chains;
    _findRewards = &findRewards;
    _mainLiveOps = &mainLiveOps;
    _itemBooks = &itemBooks;
    _configs = &configs;
}

void CustomBattlePassViewModel::OnInit() {
    _event = _mainLiveOps->TryGetMainLiveOpsProcessor();
    // _event stays null in this case, which OnUpdate and the help and book buttons check. If only
    // the pass or the chain is missing, _event is set and they still work.
    if (!_event) return LogError("Can't find Main LO processor");
    BattlePassProcessor* pass = _passes->TryGetBoundPass(_event->LiveOp());
    if (!pass) return LogError("Can't find Main LO battle pass");
    // The cast to a reference throws std::bad_cast if the event's config is of another type.
    const std::string& chainId = dynamic_cast<const MainLiveOpsConfig&>(_event->LiveOp().Config()).ChainID;
    const EntityChain* chain = _chains->GetChain(chainId);
    // An empty chain is refused as well, because CollectFinds reads its last entity with back().
    if (!chain || chain->Config->Entities.empty()) return LogError("Can't find Main LO chain " + chainId);

    ShowChain(*pass, *chain->Config);
    ShowInfoBubble = false;
    _windowCloser->Init(_event->LiveOp());
    _propagator->ProcessedEvent.Add(*this, [this](Object&) { ShowInfoBubble = false; });
    // Not awaited, so the window can open while rewards are still being collected.
    CollectFinds(pass, chain->Config).Forget();
}

void CustomBattlePassViewModel::ShowChain(const BattlePassProcessor& pass, const EntityChainConfig& chain) {
    LiveOpsType type = pass.Config().VisualType;
    auto look = std::ranges::find(_explorationTemplates, type, &ExplorationTemplate::LiveOpsType);
    // Without an entry for this type the exploration view stays cleared and the description key is
    // empty.
    bool hasLook = look != _explorationTemplates.end();
    _exploration->Clear();
    // The numbers below the items tell how many stamps they bring. If the pass counts chests, items bring none.
    const bool bringsStamps = std::ranges::count(pass.Config().TargetChainIds, chain.Id) > 0;
    const std::vector<int> stamps = bringsStamps ? ParseCostsPerLevel(pass.Config(), 0) : std::vector<int>();
    if (hasLook) _exploration->Fill(chain, look->Template, stamps);
    DecorType.SetAndNotify(type);
    DescriptionKey.SetAndNotify(hasLook ? look->DescriptionKey : std::string());
}

Task<> CustomBattlePassViewModel::CollectFinds(BattlePassProcessor* pass, const EntityChainConfig* chain) {
    // The window may be gone by the time a reward has been collected. The Ref is therefore tested
    // after each await, before any member is used again.
    Ref<CustomBattlePassViewModel> self = this;
    // Leaves out the last entity, which stands for the final reward and is handled below. In a
    // chain of 5, i runs from 0 to 3.
    for (size_t i = 0; i + 1 < chain->Entities.size(); ++i) {
        const std::string& id = chain->Entities[i];
        // Skips items not yet explored and items whose reward was collected before, so running
        // this again pays nothing twice.
        if (!_chains->IsEntityExplored(id) || _chains->IsEntityCollected(id)) continue;
        co_await _findRewards->CollectEntityExplorationReward(id, nullptr);
        if (!self) co_return;
    }
    if (_chains->IsEntityExplored(chain->Entities.back())) {
        // The pass is told only if its data lacks the final reward, but the view's flag is set
        // each time, so a window opened later shows it too.
        if (!pass->Data().FinalRewardCollected) pass->NoteFinalReward();
        Content().IsFinalRewardCollected = true;
    }
    // Checked after the loop, so the notification reflects the rewards just collected.
    CheckItemsBook();
}

void CustomBattlePassViewModel::CheckItemsBook() {
    // Without an event there is nothing to notify about, and the service is not asked.
    ShowBookNotifications = _event && _itemBooks->HasRewardForExploration(_event->LiveOp().Id());
}

void CustomBattlePassViewModel::OnUpdate() {
    if (_event) Timer = _event->LiveOp().TimeLeft();
}

void CustomBattlePassViewModel::ItemsBookButtonClick() {
    if (IsClosing || !_event) return;
    // The book may close after this window is gone, so the callback holds a Ref and tests it
    // instead of relying on a bare this.
    auto onClose = [self = Ref(this)] {
        if (self) self->CheckItemsBook();
    };
    _ui->ShowWindow<MainLiveOpsItemsBookPopupViewModel>(
        [id = _event->LiveOp().Id(), onClose](MainLiveOpsItemsBookPopupViewModel& book) { book.Init(id, onClose); });
}

void CustomBattlePassViewModel::OnInstructionsClicked() {
    if (_event) ShowHelp(_event->InstructionID());
}

void CustomBattlePassViewModel::OnPaidInstructionClicked() { ShowHelp(kPaidTrackHelpPage); }

void CustomBattlePassViewModel::ShowHelp(const std::string& page) {
    if (IsClosing || !_event) return;
    const std::string prefix = _mainLiveOps->GetMainLiveOpsPrefix();
    // The icon ids are built from the event's prefix: a prefix of "abc" asks for "abc_object_2"
    // and "abc_factory".
    const std::vector<std::string> icons{IconPathOf(*_configs, prefix + "_object_2"),
                                         IconPathOf(*_configs, prefix + "_factory")};
    // The page, the icons and the character id are captured by value, so the callback does not
    // depend on this method's locals.
    _ui->ShowWindow<TutorialHelpViewModel>([page, icons, host = _event->CharacterID()](TutorialHelpViewModel& help) {
        help.SetIcons(icons);
        help.ShowClosable(page, host);
    });
}

void CustomBattlePassViewModel::OnBeforeClose() {
    BaseBattlePassViewModel::OnBeforeClose();
    // The handler added in OnInit captures this, so it must not stay registered after the window
    // has closed.
    _propagator->ProcessedEvent.RemoveAllOf(*this);
}

}  // namespace game

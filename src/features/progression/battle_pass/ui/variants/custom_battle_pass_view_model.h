/*
 * Declares the main event's form of the pass window. It extends the base window with a timer, an
 * info bubble, a book notification and a look that depends on the event type. Construct stores the
 * services, OnInit then finds the event, and OnUpdate keeps the timer current from it.
 */
#pragma once

#include <vector>

#include "engine/scene/template.h"
#include "engine/tasks/task.h"
#include "engine/time/time_span.h"
#include "features/progression/battle_pass/ui/base_battle_pass_view_model.h"
#include "save/config/liveops/live_ops_type.h"

namespace game {

class BattlePassProcessor;
class BattlePassService;
class EntityChainService;
class ExplorationRewardActions;
class ExplorationViewModel;
class IConfigManager;
class IMainLiveOpsItemBookService;
class IMainLiveOpsProcessor;
class IMainLiveOpsService;
class LiveOpsWindowCloser;
class PointerEventPropagator;
class UIService;
struct EntityChainConfig;

// The pass of the main event, with the stickers of that event's chain.
class CustomBattlePassViewModel final : public BaseBattlePassViewModel, public engine::IUpdated {
public:
    // The look of the chain for one type of event. ShowChain takes the first entry whose type
    // equals the pass's VisualType, so a second entry for the same type has no effect.
    struct ExplorationTemplate {
        // The field has the same name as its type, hence the qualified game::LiveOpsType.
        game::LiveOpsType LiveOpsType{};
        engine::TemplateRef Template;  // of a sticker
        std::string DescriptionKey;
        RECORD(ExplorationTemplate, LiveOpsType, Template, DescriptionKey)
    };

    engine::Property<engine::TimeSpan> Timer{this};
    engine::Property<bool> ShowBookNotifications{this};
    // Toggled by a click on the last item, and set to false when the propagator reports a
    // processed event.
    engine::Property<bool> ShowInfoBubble{this};
    engine::Property<LiveOpsType> DecorType{this};
    engine::Property<std::string> DescriptionKey{this};

    // Only the addresses are stored, so the services must outlive the window.
    void Construct(UIService& ui, BattlePassService& passes, EntityChainService& chains,
                   ExplorationRewardActions& findRewards, IMainLiveOpsService& mainLiveOps,
                   IMainLiveOpsItemBookService& itemBooks, IConfigManager& configs);
    void OnUpdate() override;
    void ItemsBookButtonClick();
    void OnInstructionsClicked();
    void OnPaidInstructionClicked();
    void LastItemClick() { ShowInfoBubble = !*ShowInfoBubble; }

    BOUND(Timer, ShowBookNotifications, ShowInfoBubble, DecorType, DescriptionKey, ItemsBookButtonClick,
          OnInstructionsClicked, OnPaidInstructionClicked, LastItemClick)
    RECORD_FROM(BaseBattlePassViewModel, CustomBattlePassViewModel, _explorationTemplates, _exploration, _windowCloser,
                _propagator)

private:
    void OnInit() override;
    // Runs the base version first, then removes the handler from the propagator.
    void OnBeforeClose() override;
    void ShowChain(const BattlePassProcessor& pass, const EntityChainConfig& chain);
    // A coroutine that goes on after OnInit has returned. It keeps the two pointers across its
    // awaits, so the pass and the chain's config must stay alive until it ends.
    engine::Task<> CollectFinds(BattlePassProcessor* pass, const EntityChainConfig* chain);
    void CheckItemsBook();
    void ShowHelp(const std::string& page);

    std::vector<ExplorationTemplate> _explorationTemplates;
    engine::Ref<ExplorationViewModel> _exploration;
    engine::Ref<LiveOpsWindowCloser> _windowCloser;
    engine::Ref<PointerEventPropagator> _propagator;

    UIService* _ui = nullptr;
    const BattlePassService* _passes = nullptr;
    const EntityChainService* _chains = nullptr;
    ExplorationRewardActions* _findRewards = nullptr;
    IMainLiveOpsService* _mainLiveOps = nullptr;
    const IMainLiveOpsItemBookService* _itemBooks = nullptr;
    const IConfigManager* _configs = nullptr;
    // Null until OnInit has found the main event, and still null afterwards if there is none.
    const IMainLiveOpsProcessor* _event = nullptr;
};

}  // namespace game

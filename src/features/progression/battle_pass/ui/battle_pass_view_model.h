#pragma once

#include <vector>

#include "engine/graphics/sprite_ref.h"
#include "engine/scene/template.h"
#include "engine/tasks/task.h"
#include "engine/time/time_span.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/liveops/live_ops_type.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class ScrollView;
}

namespace game {

class AnimatedWindowBase;
class BattlePassAnimator;
class BattlePassLevelViewModel;
class BattlePassProcessor;
class BattlePassService;
class BuyIngredientsPopupViewModel;
class IBattlePassWindows;
class IConfigManager;
class IEventRouter;
class IUiManager;
class MapLevelDataProvider;
class RewardsPopupHelper;
class ShownWallet;
class UIService;
struct BattlePassLevel;
struct BattlePassReward;
struct BattlePassRewardViewInitData;

// The help on a pass's second track.
inline constexpr char kPaidTrackHelpPage[] = "BattlePass_Paid";

// What all windows of a pass show: its cards, its bar and its time.
class BattlePassViewModel final : public ViewModelBehaviour, public engine::IUpdated {
public:
    struct BattlePassTemplate {
        game::LiveOpsType LiveOpsType{};
        engine::TemplateRef Template;  // of a card
        RECORD(BattlePassTemplate, LiveOpsType, Template)
    };
    using Cards = std::vector<engine::Ref<BattlePassLevelViewModel>>;

    engine::Property<engine::TimeSpan> Timer{this};
    engine::Property<bool> IsOver{this};
    engine::Property<bool> HasLastWords{this};  // also before its end, if the player has taken everything
    engine::Property<int> RequiredProgressAmount{this};
    engine::Property<int> CurrentProgressAmount{this};
    engine::Property<float> ProgressFillAmount{this};
    engine::Property<float> StepRoadFillAmount{this};
    engine::Property<std::string> Title{this};  // both are keys of texts
    engine::Property<std::string> Description{this};
    engine::Property<engine::SpriteRef> Decor{this};
    engine::Property<engine::SpriteRef> Icon{this};
    engine::Property<bool> HasFinalReward{this};
    engine::Property<std::string> FinalRewardIcon{this};
    engine::Property<bool> IsFinalRewardCollected{this};

    void Construct(engine::Container& container, IConfigManager& configs, IUiManager& windows, UIService& ui,
                   BattlePassService& passes, IBattlePassWindows& passWindows, MapLevelDataProvider& mapLevel,
                   ShownWallet& wallet, RewardsPopupHelper& rewardWindows, IEventRouter& events);
    void Init(const std::string& id);
    const Cards& Levels() const { return _levels; }
    BattlePassRewardViewInitData ViewOf(const BattlePassReward& reward) const;

    void OnUpdate() override;
    void OnInstructionClicked();
    void OnPaidInstructionClicked() { ShowHelp(kPaidTrackHelpPage).Forget(); }
    // If the pass is over, the window first offers the next level and claims what is left.
    void OnCloseButtonClicked();
    void OnBeforeClose();
    void OnWindowClose();

    BOUND(Timer, IsOver, HasLastWords, RequiredProgressAmount, CurrentProgressAmount, ProgressFillAmount,
          StepRoadFillAmount, Title, Description, Decor, Icon, HasFinalReward, FinalRewardIcon, IsFinalRewardCollected,
          OnInstructionClicked, OnPaidInstructionClicked, OnCloseButtonClicked)
    const engine::Ref<BattlePassAnimator>& Animator() const { return _animator; }

    RECORD_FROM(ViewModelBehaviour, BattlePassViewModel, _templates, _content, _scroll, _animator, _window)

private:
    void CreateLevels();
    void ShowMainData();
    void ScrollToWhatIsNext();
    void UpdateCard(int levelIndex, bool visualUpdate);
    void OnProgressUpdated();
    void FillStepRoad(int count, int amount);
    engine::Task<> ShowHelp(std::string page);

    // ---- battle_pass_view_model_claims.cpp
    void Claim(int levelIndex, bool isPaid);
    void PlayFlight(int levelIndex, const BattlePassReward& reward, bool isPaid);
    bool TryPayFinalReward();
    engine::Task<> OfferLevel(const BattlePassLevel* level);
    void FillOffer(BuyIngredientsPopupViewModel& offer, const BattlePassLevel& level);
    void ClaimUncollectedRewards();
    void ClaimAllAndClose();

    std::vector<BattlePassTemplate> _templates;
    engine::Ref<engine::Object> _content;  // takes the cards
    engine::Ref<engine::ScrollView> _scroll;
    engine::Ref<BattlePassAnimator> _animator;
    engine::Ref<AnimatedWindowBase> _window;

    engine::Container* _container = nullptr;
    const IConfigManager* _configs = nullptr;
    IUiManager* _windows = nullptr;
    UIService* _ui = nullptr;
    const BattlePassService* _passes = nullptr;
    IBattlePassWindows* _passWindows = nullptr;
    const MapLevelDataProvider* _mapLevel = nullptr;
    ShownWallet* _wallet = nullptr;
    RewardsPopupHelper* _rewardWindows = nullptr;
    BattlePassProcessor* _pass = nullptr;
    Cards _levels;
    bool _allowExtraBuy = false;
    DisposableCollection _subscriptions;
};

}  // namespace game

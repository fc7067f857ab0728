#pragma once

#include <memory>
#include <string>

#include "ui/counters/shown_wallet.h"
#include "ui/popups/two_options_popup_view_model.h"

namespace game {

class DecorationViewModel;
class GameAction;
class IConfigManager;
class LiveOpsIslandsService;
class PopupRewardsAnimator;
class RewardList;
struct LiveOpsIslandColorMapLevelSettings;

// Tells the player that the event on the island is over. The log waits in the queue, unless he opens it from here.
class LiveOpsIslandEndViewModel final : public AnimatedWindowBase {
public:
    void Construct(const LiveOpsIslandColorMapLevelSettings& settings, IConfigManager& configs) {
        _settings = &settings;
        _configs = &configs;
    }
    // When the window closes, the prizes that the player hasn't taken are paid, and the log is queued.
    void Init(const std::string& levelId, const RewardEntries& prizes, std::function<ShownWallet::Withheld()> handOver,
              std::function<std::shared_ptr<GameAction>()> queueLog);
    void OpenLog();

    BOUND(OpenLog)
    RECORD_FROM(AnimatedWindowBase, LiveOpsIslandEndViewModel, _decorations, _rewards, _flights)

private:
    void OnBeforeClose() override;

    std::function<ShownWallet::Withheld()> _handOver;
    engine::Ref<RewardList> _rewards;
    engine::Ref<PopupRewardsAnimator> _flights;
    std::function<std::shared_ptr<GameAction>()> _queueLog;
    bool _isLogAskedFor = false;
    engine::Ref<DecorationViewModel> _decorations;
    const LiveOpsIslandColorMapLevelSettings* _settings = nullptr;
    const IConfigManager* _configs = nullptr;
};

// Offers the last chance. If the player is at home and declines, the window stays open below the question that asks him
// to confirm.
class LiveOpsIslandEndWithButtonViewModel final : public TwoOptionsPopupViewModel {
public:
    engine::Property<bool> AlternativeDesc{this};  // the player is on the island

    void Construct(LiveOpsIslandsService& islands, const LiveOpsIslandColorMapLevelSettings& settings);
    void Init(std::function<void()> confirm, std::function<void()> cancel) override;
    void Cancel() override;

    BOUND(AlternativeDesc)
    RECORD_FROM(TwoOptionsPopupViewModel, LiveOpsIslandEndWithButtonViewModel, _decorations)

private:
    engine::Ref<DecorationViewModel> _decorations;
    LiveOpsIslandsService* _islands = nullptr;
    const LiveOpsIslandColorMapLevelSettings* _settings = nullptr;
    std::function<void()> _cancel;
};

}  // namespace game

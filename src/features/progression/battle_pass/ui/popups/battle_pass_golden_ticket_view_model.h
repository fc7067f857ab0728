/*
 * Declares the window that shows what the paid track gives. SetData fills its bound properties and
 * its list of rewards from a pass and from that pass's open view.
 */
#pragma once

#include "engine/scene/template.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class BattlePassProcessor;
class BattlePassViewModel;
class IConfigManager;
struct BattlePassCommonConfig;

// Presents all that the second track gives.
class BattlePassGoldenTicketViewModel final : public AnimatedWindowBase {
public:
    // Stays 0 if the purchase brings no universal keys.
    engine::Property<int> UniversalKeysAmount{this};
    engine::Property<std::string> FirstEntityRewardIcon{this};
    // 0 also marks this slot as free while the rewards are being handed out.
    engine::Property<int> FirstEntityRewardAmount{this};
    engine::Property<std::string> SecondEntityRewardIcon{this};
    engine::Property<int> SecondEntityRewardAmount{this};
    engine::Property<int> BonusEffectValue{this};  // percent
    bool HasTwoRewards() const { return *SecondEntityRewardAmount > 0; }

    void Construct(engine::Container& container, IConfigManager& configs);
    // Neither argument is stored, so both need to live only for the call.
    void SetData(const BattlePassProcessor& pass, const BattlePassViewModel& content);

    BOUND(UniversalKeysAmount, FirstEntityRewardIcon, FirstEntityRewardAmount, SecondEntityRewardIcon,
          SecondEntityRewardAmount, BonusEffectValue, HasTwoRewards)
    RECORD_FROM(AnimatedWindowBase, BattlePassGoldenTicketViewModel, _rewardTemplate, _content)

private:
    void ShowAdditionalRewards(const BattlePassCommonConfig& config);

    // Copied into _content once for each level. The children of _content are destroyed before
    // that, so nothing permanent may be placed there.
    engine::TemplateRef _rewardTemplate;
    engine::Ref<engine::Object> _content;
    engine::Container* _container = nullptr;
    const IConfigManager* _configs = nullptr;
};

}  // namespace game

#pragma once

#include "save/sections/battle_pass_level.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

struct BattlePassRewardViewInitData {
    BattlePassRewardStatus State{};
    std::string Icon;
    int Amount = 0;
};

// One reward of a card.
class BattlePassRewardViewModel final : public ViewModelBehaviour {
public:
    engine::Property<BattlePassRewardStatus> Status{this};
    engine::Property<std::string> Icon{this};
    engine::Property<int> Amount{this};
    BattlePassRewardStatus VisualStatus{};  // what its animator changes it to
    engine::Event<> Clicked;

    void Init(const BattlePassRewardViewInitData& data);
    // With visualUpdate the status changes at once, otherwise at the end of an animation.
    void UpdateStatus(BattlePassRewardStatus status, bool visualUpdate);
    void OnClicked() { Clicked(); }

    BOUND(Status, Icon, Amount, OnClicked)
    RECORD_FROM(ViewModelBehaviour, BattlePassRewardViewModel)
};

}  // namespace game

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
    BattlePassRewardStatus VisualStatus{};  // where its animator is to take it
    engine::Event<> Clicked;

    void Init(const BattlePassRewardViewInitData& data);
    // At once, or as the target of an animation.
    void UpdateStatus(BattlePassRewardStatus status, bool visualUpdate);
    void OnClicked() { Clicked(); }

    BOUND(Status, Icon, Amount, OnClicked)
    RECORD_FROM(ViewModelBehaviour, BattlePassRewardViewModel)
};

}  // namespace game

#pragma once

#include "offers/products/game_product.h"

namespace game {

class BaseLiveOpsProcessor;
class IBattlePassProcessor;

// The paid track of a battle pass, under the pass's id. The processor may be null.
class BattlePassProduct final : public GameProduct {
public:
    BattlePassProduct(std::string id, IBattlePassProcessor* processor)
        : GameProduct(std::move(id)), _processor(processor) {}

    bool CanAdd() const override;
    engine::Task<> AddReward() override;

private:
    IBattlePassProcessor* _processor;
};

// The offer of a mini event. Its window grants the rewards itself. The processor may be null.
class MiniLiveOpsProduct final : public GameProduct {
public:
    MiniLiveOpsProduct(std::string id, const BaseLiveOpsProcessor* processor)
        : GameProduct(std::move(id)), _processor(processor) {}

    bool CanAdd() const override;
    engine::Task<> AddReward() override { return engine::DoneTask(); }

private:
    const BaseLiveOpsProcessor* _processor;
};

}  // namespace game

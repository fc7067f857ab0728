#pragma once

#include <memory>
#include <optional>
#include <vector>

namespace game {

class IEnergyService;
struct BattlePassCommonConfig;

// A benefit that lasts while a pass runs.
class IBonusEffectProcessor {
public:
    virtual ~IBonusEffectProcessor() = default;
    virtual void Init(float value) = 0;
    virtual void ApplyBonus() = 0;
    virtual void Dispose() = 0;
};

// Raises the limit of energy on the event islands. A value of 0.25 raises it by a quarter.
class MaxEnergyBonusEffectProcessor final : public IBonusEffectProcessor {
public:
    explicit MaxEnergyBonusEffectProcessor(IEnergyService& energy) : _energy(energy) {}
    void Init(float value) override { _value = value; }
    void ApplyBonus() override;
    void Dispose() override;

private:
    IEnergyService& _energy;
    float _value = 0;
};

using BonusEffects = std::vector<std::unique_ptr<IBonusEffectProcessor>>;

// The number at that index of BonusEffectProcessorValues. Throws when there is none.
float BonusEffectValueOf(const BattlePassCommonConfig& config, size_t index);

class BonusEffectProcessorBuilder {
public:
    explicit BonusEffectProcessorBuilder(IEnergyService& energy) : _energy(energy) {}

    // Creates all processors that the pass names; when one fails, none.
    BonusEffects TryCreateProcessors(const BattlePassCommonConfig& config) const;

private:
    IEnergyService& _energy;
};

}  // namespace game

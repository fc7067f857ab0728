#pragma once

#include "engine/records/describe.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

struct BoosterConfig;

enum class BoosterUsage { General, Target };
ENUM_NAMES(BoosterUsage, General, Target)

// An aid that can be used once. Use it through IBoosterService, which runs its command and informs the rest of the
// game.
class Booster {
public:
    explicit Booster(const BoosterConfig& config) : Config(&config) {}
    virtual ~Booster() = default;

    const BoosterConfig* const Config;

    virtual BoosterUsage Usage() const { return BoosterUsage::General; }
    void Use();

private:
    virtual void OnUse() {}
};

// Acts on another entity.
class TargetBooster : public Booster {
public:
    using Booster::Booster;

    BoosterUsage Usage() const final { return BoosterUsage::Target; }
    virtual void UseOn(GameEntity& target) = 0;

    // Called when the booster is dropped on the target. If it returns false, it has told the player why.
    virtual bool CanUse(const EntityPtr&, const EntityPtr&) { return true; }
    // Tells the player that the target doesn't need the booster.
    virtual void ShowRefusal() {}
    virtual bool IsTargetValid(const GameEntity& entity) const = 0;
    virtual Entities FindTargets() const = 0;
    // The best of the candidates. There must be at least one.
    virtual EntityPtr SelectEntity(const Entities& candidates) const = 0;
};

}  // namespace game

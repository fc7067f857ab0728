/*
 * Stands in for the three services of the twisted park, with nothing active, no area to unlock or
 * heal and no healing item. Actions leave no trace, so the questions give the same answers before
 * and after them.
 */
#pragma once

#include "liveops/twisted_park/i_park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/i_twisted_park_variant_service.h"

namespace game {

// The services of a game without a twisted park. Tests override the functions that they need.

class NoParkHealing : public IParkHealingLiveOpsService {
public:
    bool IsActive() const override { return false; }
    void OpenWindow() override {}
};

class NoTwistedAreas : public ITwistedAreaServiceAdapter {
public:
    bool IsAllAreasHealed() const override { return false; }
    // The flag is dropped: IsAllAreasHealed says false even after a call with true.
    void SetAllAreasHealed(bool) override {}
    void UnlockNextArea() override {}
    // The task is finished when it is returned, so a caller that waits for it needs no further
    // frame.
    engine::Task<> LockUnhealedAreas() override { return engine::DoneTask(); }
    bool TryHealNextArea() override { return false; }
    bool CanHealNextArea() const override { return false; }
    std::shared_ptr<Area> GetNextAreaToUnlock() const override { return nullptr; }
    std::shared_ptr<Area> TryGetNextAreaToHeal() const override { return nullptr; }
    std::shared_ptr<Area> GetNextUnhealedArea() const override { return nullptr; }
    void UpdateAreaVisual() override {}
    // The braces make an optional without a value, which is not the same as an amount of 0.
    std::optional<int> TryGetHealItemsToHealAmount() const override { return {}; }
};

class NoTwistedParkVariant : public ITwistedParkVariantService {
public:
    std::string EntityPreset() const override { return {}; }
    const std::vector<std::string>& GeneratorIds() const override { return _none; }
    std::string GeneratorVariantId() const override { return {}; }
    const EntityChain* HealingItemChain() const override { return nullptr; }
    const HealingItemRewardConfig* HealingItemRewards() const override { return nullptr; }
    std::string HealingItemPrefix() const override { return {}; }
    std::string HealingItemCollectionPrefix() const override { return {}; }
    void Initialize() override {}

private:
    // GeneratorIds returns a reference, so the empty list has to live as long as the object. A
    // list made inside that function would be gone when it returns.
    std::vector<std::string> _none;
};

}  // namespace game

/*
 * Declares the host of the tree's bubble, which reads the tree's state but never changes it.
 * TwistedTree calls Init after it has derived its state, and UpdateUI whenever that state may have
 * changed.
 */
#pragma once

#include "ui/entity/hosts/base_view_ui.h"

namespace game {

class CommonBubbleInfoViewModel;
class HealBubbleInfoViewModel;
class ITwistedAreaServiceAdapter;
class ITwistedDailyRewardsService;
class ITwistedParkVariantService;
class LiveOpsDataProvider;
class ParkHealingLiveOpsService;
class TwistedTree;
enum class TreeState;
struct EntityUIServices;

// The bubble over the tree: the price for healing the next area, or a reminder to open the park's window.
class TwistedTreeUI final : public BaseViewUI {
public:
    void Construct(EntityUIServices& services, ParkHealingLiveOpsService& parkHealing,
                   ITwistedAreaServiceAdapter& areas, ITwistedDailyRewardsService& daily,
                   ITwistedParkVariantService& variants, LiveOpsDataProvider& liveOps);

    void Init();
    // Takes the bubble down but keeps the subscriptions, so a later event can bring it back.
    void Clear() override { DestroyStateUI(); }

    RECORD_FROM(BaseViewUI, TwistedTreeUI, _tree)

private:
    void OnStarted() override { UpdateUI(); }
    void UpdateState() override;
    void CreateStateUI() override;
    void DestroyStateUI() override;
    bool IsAlertDue() const;
    void FillHealBubble();
    void OnParkOpened();
    void OpenPark();

    engine::Ref<TwistedTree> _tree;
    // At most one of the two bubbles is set at a time: CreateStateUI makes one only when both are
    // empty, and DestroyStateUI empties both.
    engine::Ref<CommonBubbleInfoViewModel> _commonBubble;
    engine::Ref<HealBubbleInfoViewModel> _healBubble;
    // The tree's state at the last UpdateState, which tells whether the heal bubble was just
    // entered or left.
    TreeState _state{};

    EntityUIServices* _services = nullptr;
    ParkHealingLiveOpsService* _parkHealing = nullptr;
    const ITwistedAreaServiceAdapter* _areas = nullptr;
    const ITwistedDailyRewardsService* _daily = nullptr;
    const ITwistedParkVariantService* _variants = nullptr;
    const LiveOpsDataProvider* _liveOps = nullptr;
};

}  // namespace game

#pragma once

#include "map/view/areas/level_area_view.h"

namespace game {

class AreaUnlockHelp;
class ITwistedAreaServiceAdapter;
class IWallet;
class LevelAreaLockedBubbleViewModel;
struct TwistedLevelAreaConfig;
struct VisualSystemSettings;

// The view of an area in the twisted park. When the area is next to be cleared, its bubble counts the tools for that.
class TwistedLevelAreaView final : public LevelAreaView {
public:
    void Construct(IWallet& wallet, IEventRouter& events, const VisualSystemSettings& settings, AreaUnlockHelp& help,
                   ITwistedAreaServiceAdapter& park);

    void Dispose() override;
    void ShowUnlockHelp() override;

private:
    void OnInit() override;
    void CreateBubble() override;
    void OnUnlocked() override;
    void UpdateResources();
    void UpdateOrderLockStatus();
    void ShowOrder(bool isNext);

    IWallet* _wallet = nullptr;
    IEventRouter* _events = nullptr;
    const VisualSystemSettings* _settings = nullptr;
    AreaUnlockHelp* _help = nullptr;
    const ITwistedAreaServiceAdapter* _park = nullptr;
    const TwistedLevelAreaConfig* _config = nullptr;  // null when the area's record is of another kind
    engine::Ref<LevelAreaLockedBubbleViewModel> _bubbleLocked;

    RECORD_FROM(LevelAreaView, TwistedLevelAreaView)
};

}  // namespace game

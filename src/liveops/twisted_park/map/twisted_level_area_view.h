#pragma once

#include "map/view/areas/level_area_view.h"

namespace game {

class AreaUnlockHelp;
class ITwistedAreaServiceAdapter;
class IWallet;
class LevelAreaLockedBubbleViewModel;
struct TwistedLevelAreaConfig;
struct VisualSystemSettings;

// Of an area of the twisted park. Its bubble counts the tools that clear it, once it is its turn.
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
    const TwistedLevelAreaConfig* _config = nullptr;  // null for an area with another kind of record
    engine::Ref<LevelAreaLockedBubbleViewModel> _bubbleLocked;

    RECORD_FROM(LevelAreaView, TwistedLevelAreaView)
};

}  // namespace game

#pragma once

#include <memory>

#include "engine/scene/ref.h"
#include "engine/tasks/cancel.h"
#include "engine/tasks/task.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class HarborOrderPanelViewModel;
class InventoryViewModel;
class TabAnimator;
class TabGroup;
struct HarborWindowServices;

// The ships on one tab, the player's stock on the other.
class HarborViewModel final : public AnimatedWindowBase {
public:
    engine::Ref<HarborOrderPanelViewModel> OrderPanel;
    engine::Ref<InventoryViewModel> InventoryView;
    engine::Ref<TabAnimator> InventoryTab;  // collected rewards fly to it
    engine::Property<bool> IsLocked{this};  // no finger reaches the window while a ship is launched or grows

    void Construct(HarborWindowServices& services) { _services = &services; }
    // Called each time that the window opens.
    void UpdateData();
    // Cancelled when the window closes.
    engine::CancelToken Token() const { return _opening ? _opening->Token() : engine::CancelToken(); }

    void SelectOrders();
    void SelectInventory();
    engine::Task<> ShopHelp();
    engine::Task<> ShowShipHelp();
    engine::Task<> ShowCargoHelp();

    BOUND(IsLocked, SelectOrders, SelectInventory, ShopHelp)
    RECORD_FROM(AnimatedWindowBase, HarborViewModel, OrderPanel, InventoryView, InventoryTab, _tabs)

private:
    void OnBeforeClose() override;

    engine::Ref<TabGroup> _tabs;
    HarborWindowServices* _services = nullptr;
    std::unique_ptr<engine::CancelSource> _opening;
};

}  // namespace game

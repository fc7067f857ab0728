/*
 * Receives the game's requests for toasts through IToasts and owns the state behind them. A
 * request that leads to a toast goes through Show, which keeps one entry for each kind in _toasts,
 * and ShowUIBubble then runs the fade in that entry's slot. ShowUIBubble is static and uses
 * nothing of the manager, so other code can fade its own panel with its own slot.
 */
#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/container/injected.h"
#include "engine/motion/tween.h"
#include "engine/scene/template.h"
#include "ui/hud/toasts/i_toasts.h"

namespace game {

class DescriptionPanelViewModel;
class IConfigManager;
class IEnergyService;
class GameUIViewModel;
class IShopWindows;
class IUIController;
class MapLevelService;
class UIBackgroundService;

// Shows the toasts. The panel for a kind of toast is created when that is first shown. Different kinds can be shown
// together; showing the same kind again restarts it.
class GameUIInfoBubblesManager : public engine::Component, public IToasts {
public:
    // The time at full strength, without the fades: 0.3 + 0.9 + 0.3 = 1.5 seconds in all. Show
    // passes a longer time.
    static constexpr float kStaySeconds = 0.9f;

    // Keeps pointers to all its arguments, so they must live as long as the manager uses them.
    void Construct(engine::Container& container, GameUIViewModel& gameUI, IConfigManager& configs,
                   IUIController& uiController, IEnergyService& energy, IShopWindows& shops,
                   UIBackgroundService& windows, MapLevelService& mapLevels);

    void Tell(const engine::Reason& reason) override;
    // If openShop is true and the currency can be bought, this opens a window or shop instead of a
    // toast.
    void ShowNotEnoughResourcesBubble(std::string_view currencyId, bool openShop) override;
    void ShowNotEnoughResourcesToUnlockAreaBubble(std::string_view resourceId) override;
    void ShowNotEnoughItems(std::string_view itemIcon) override;
    void ShowLevelAreaLockedByLevelBubble(const Area& area) override;
    void ShowLevelAreaLockedByEntityBubble(std::string_view entityId) override;
    void ShowCurrencyPieceBubble(std::string_view entityId) override;
    void ShowIngredientMergeBubble(std::string_view entityId) override;
    void ShowHarborLockedBubble(std::string_view houseId) override;
    void ShowKeepPlayToGetAvatarIslandBubble(std::string_view islandName) override;
    void ShowGiftElsewhereBubble(std::string_view levelId) override;
    void ShowDebugMessageBubble(std::string_view message) override;
    // Accepts only Small and Big; another type is logged and shows nothing.
    void ShowSortTool(SortType sortType) override;
    void ShowNotEnoughSpaceBubble() override;
    void ShowBringsMoreBubble(std::string_view resourceId) override;
    void ShowWaitBubble(engine::TimeSpan left) override;

    // Also stands in for ShowBringsMoreBubble when the resource is the workers.
    void ShowNoFreeWorkersBubble() { Show("toast__noFreeWorkersBubble"_text); }
    void ShowNotEnoughFreeWorkersBubble() { Show("toast__notEnoughFreeWorkersBubble"_text); }

    // Fades a panel in and out. The slot holds that tween.
    static void ShowUIBubble(engine::Tween& slot, DescriptionPanelViewModel& panel, float seconds = kStaySeconds);

    RECORD_FROM(engine::Component, GameUIInfoBubblesManager, _toastTemplate)

private:
    // Panel is null until the kind is first shown. Fade also tells whether the toast is still
    // running, and only one that isn't moves to the end.
    struct Toast {
        engine::Ref<DescriptionPanelViewModel> Panel;
        engine::Tween Fade;
    };

    void ShowPlain(const std::string& textKey) override { Show(textKey); }
    void KeepOffTitles();
    // Returns the panel, for the caller to fill. Kinds with several texts name the panel that these share.
    DescriptionPanelViewModel& Show(const std::string& textKey) { return Show(textKey, textKey); }
    // Sets the text only. Icons and Info keep their earlier values, so a caller that uses them
    // must set them each time, even to nothing.
    DescriptionPanelViewModel& Show(const std::string& kind, const std::string& textKey);

    engine::TemplateRef _toastTemplate;
    // Filled by kind and not cleared, so its size is bounded by the number of kinds.
    std::map<std::string, Toast> _toasts;

    // These are null until Construct has run, and the toasts can't be shown before that.
    engine::Container* _container = nullptr;
    GameUIViewModel* _gameUI = nullptr;
    IConfigManager* _configs = nullptr;
    IUIController* _uiController = nullptr;
    IEnergyService* _energy = nullptr;
    IShopWindows* _shops = nullptr;
    UIBackgroundService* _windows = nullptr;
    MapLevelService* _mapLevels = nullptr;
};

}  // namespace game

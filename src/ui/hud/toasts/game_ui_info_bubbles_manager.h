#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/container/injected.h"
#include "engine/motion/tween.h"
#include "engine/scene/template.h"

namespace game {

class Area;
class DescriptionPanelViewModel;
class IConfigManager;
class IEnergyService;
class GameUIViewModel;
class IUIController;
enum class SortType;

// The toasts, which tell why something didn't happen. A kind is a line here and the text "toast_" + its name; its panel
// is made when it is first shown. Different kinds show together; the same one starts anew.
class GameUIInfoBubblesManager : public engine::Component {
public:
    void Construct(engine::Container& container, GameUIViewModel& gameUI, IConfigManager& configs,
                   IUIController& uiController, IEnergyService& energy);

    // With openShop, the shop that sells the currency opens instead, if there is one.
    void ShowNotEnoughResourcesBubble(std::string_view currencyId, bool openShop);
    void ShowNotEnoughResourcesToUnlockAreaBubble(std::string_view resourceId);
    void ShowNotEnoughItems(std::string_view itemIcon);
    void ShowLevelAreaLockedByLevelBubble(const Area& area);
    void ShowLevelAreaLockedByEntityBubble(std::string_view entityId);
    void ShowCurrencyPieceBubble(std::string_view entityId);
    void ShowIngredientMergeBubble(std::string_view entityId);
    void ShowHarborLockedBubble(std::string_view houseId);
    void ShowKeepPlayToGetAvatarIslandBubble(std::string_view islandName);
    void ShowDebugMessageBubble(std::string_view message);
    void ShowSortTool(SortType sortType);

    void ShowThereIsNoEnergyBubble() { Show("_thereIsNoEnergyBubble"); }
    void ShowNotEnoughSpaceBubble() { Show("_notEnoughSpaceBubble"); }
    void ShowNotEnoughMergeSpaceBubble() { Show("_notEnoughMergeSpaceBubble"); }
    void ShowNoFreeWorkersBubble() { Show("_noFreeWorkersBubble"); }
    void ShowNotEnoughFreeWorkersBubble() { Show("_notEnoughFreeWorkersBubble"); }
    void ShowFinishTotemBubble() { Show("_finishTotemBubble"); }
    void ShowFinishGeneratorBubble() { Show("_finishGeneratorBubble"); }
    void ShowAreaOutOfOrderBubble() { Show("_areaOutOfOrderBubble"); }
    void ShowLevelAreaLockedTwistedBubble() { Show("_healAreasBubble"); }
    void ShowPaidTwistedAreaBubble() { Show("_paidTwistedAreaBubble"); }
    void ShowCleanAreaBubble() { Show("_cleanAreaBubble"); }
    void ShowNoInternetConnectionBubble() { Show("_noInternetConnectionBubble"); }
    void ShowNoAdBubble() { Show("_noAdBubble"); }
    void ShowProductSourceBoosterErrorBubble() { Show("_productBoosterErrorBubble"); }
    void ShowAviaryFullBubble() { Show("_aviaryFullBubble"); }
    void ShowAviaryLockedBubble() { Show("_aviaryLockedBubble"); }
    void ShowAviaryWrongChainBubble() { Show("_aviaryWrongChainBubble"); }
    void ShowAviaryWrongLevelBubble() { Show("_aviaryWrongLevelBubble"); }
    void ShowAviaryBrokenBubble() { Show("_aviaryBrokenBubble"); }
    void ShowManufacturingNotEnoughQueueSlotsBubble() { Show("_manufacturingNotEnoughQueueSlotsBubble"); }
    void ShowEnterGameTwoDaysInRow() { Show("_enterGameTwoDaysInRowBubble"); }
    void ShowKeepPlayingBubble() { Show("_keepPlayingBubble"); }
    void ShowEnoughTotemItemsBubble() { Show("_enoughTotemItemsBubble"); }
    void ShowCollectAllTotemItemsBubble() { Show("_collectAllTotemItemsBubble"); }
    void ShowNewExpeditionComingSoonBubble() { Show("_newExpeditionComingSoonBubble"); }
    void ShowKeepPlayToGetAvatarBubble() { Show("_keepPlayToGetAvatarBubble"); }
    void ShowInventoryEmptyBubble() { Show("_inventoryEmptyBubble"); }
    void ShowNoChargesBubble() { Show("_noChargesBubble"); }
    void ShowMoveToPreviousStepBubble() { Show("_moveToPreviousStepBubble"); }
    void DecorationsHelpBubble() { Show("_decorationsHelpBubble"); }

    // Fades any panel in and out; the slot holds that fade.
    static void ShowUIBubble(engine::Tween& slot, DescriptionPanelViewModel& panel);

    RECORD_FROM(engine::Component, GameUIInfoBubblesManager, _toastTemplate)

private:
    struct Toast {
        engine::Ref<DescriptionPanelViewModel> Panel;
        engine::Tween Fade;
    };

    // Gives the panel, to be filled.
    DescriptionPanelViewModel& Show(const std::string& kind);

    engine::TemplateRef _toastTemplate;
    std::map<std::string, Toast> _toasts;

    engine::Container* _container = nullptr;
    GameUIViewModel* _gameUI = nullptr;
    IConfigManager* _configs = nullptr;
    IUIController* _uiController = nullptr;
    IEnergyService* _energy = nullptr;
};

}  // namespace game

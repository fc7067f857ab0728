#pragma once

#include <string>
#include <string_view>

#include "engine/time/time_span.h"
#include "engine/ui/reason.h"

namespace game {

class Area;
enum class SortType;

// The toasts, which tell the player why something didn't happen. A new kind needs a line here, and a text with the key
// "toast_" + its name. The HUD itself needs many services, so take this as engine::Lazy.
class IToasts {
public:
    virtual ~IToasts() = default;

    // Tells why something can't be used. Buttons that are disabled for a reason call this by themselves.
    virtual void Tell(const engine::Reason& reason) = 0;

    // With openShop, it opens the shop that sells the currency instead, if there is one.
    virtual void ShowNotEnoughResourcesBubble(std::string_view currencyId, bool openShop) = 0;
    virtual void ShowNotEnoughResourcesToUnlockAreaBubble(std::string_view resourceId) = 0;
    virtual void ShowNotEnoughItems(std::string_view itemIcon) = 0;
    virtual void ShowLevelAreaLockedByLevelBubble(const Area& area) = 0;
    virtual void ShowLevelAreaLockedByEntityBubble(std::string_view entityId) = 0;
    virtual void ShowCurrencyPieceBubble(std::string_view entityId) = 0;
    virtual void ShowIngredientMergeBubble(std::string_view entityId) = 0;
    virtual void ShowHarborLockedBubble(std::string_view houseId) = 0;
    virtual void ShowKeepPlayToGetAvatarIslandBubble(std::string_view islandName) = 0;
    // Tells the player that a gift waits on the only map where its content exists.
    virtual void ShowGiftElsewhereBubble(std::string_view levelId) = 0;
    virtual void ShowDebugMessageBubble(std::string_view message) = 0;
    virtual void ShowSortTool(SortType sortType) = 0;
    virtual void ShowNotEnoughSpaceBubble() = 0;
    // For a hand that points at a step before the thing that the player lacks: tells what it will bring him.
    virtual void ShowBringsMoreBubble(std::string_view resourceId) = 0;
    // For a hand that points at something for which he can only wait.
    virtual void ShowWaitBubble(engine::TimeSpan left) = 0;

    void ShowThereIsNoEnergyBubble() { ShowPlain("_thereIsNoEnergyBubble"); }
    void ShowNotEnoughMergeSpaceBubble() { ShowPlain("_notEnoughMergeSpaceBubble"); }
    void ShowFinishTotemBubble() { ShowPlain("_finishTotemBubble"); }
    void ShowFinishGeneratorBubble() { ShowPlain("_finishGeneratorBubble"); }
    void ShowAreaOutOfOrderBubble() { ShowPlain("_areaOutOfOrderBubble"); }
    void ShowLevelAreaLockedTwistedBubble() { ShowPlain("_healAreasBubble"); }
    void ShowPaidTwistedAreaBubble() { ShowPlain("_paidTwistedAreaBubble"); }
    void ShowUnfinishedPartBubble() { ShowPlain("_unfinishedPartBubble"); }
    void ShowHouseNeedsNothingBubble() { ShowPlain("_houseNeedsNothingBubble"); }
    void ShowCleanAreaBubble() { ShowPlain("_cleanAreaBubble"); }
    void ShowNoInternetConnectionBubble() { ShowPlain("_noInternetConnectionBubble"); }
    void ShowNoAdBubble() { ShowPlain("_noAdBubble"); }
    void ShowProductSourceBoosterErrorBubble() { ShowPlain("_productBoosterErrorBubble"); }
    void ShowAviaryFullBubble() { ShowPlain("_aviaryFullBubble"); }
    void ShowAviaryLockedBubble() { ShowPlain("_aviaryLockedBubble"); }
    void ShowAviaryWrongChainBubble() { ShowPlain("_aviaryWrongChainBubble"); }
    void ShowAviaryWrongLevelBubble() { ShowPlain("_aviaryWrongLevelBubble"); }
    void ShowAviaryBrokenBubble() { ShowPlain("_aviaryBrokenBubble"); }
    void ShowManufacturingNotEnoughQueueSlotsBubble() { ShowPlain("_manufacturingNotEnoughQueueSlotsBubble"); }
    void ShowEnterGameTwoDaysInRow() { ShowPlain("_enterGameTwoDaysInRowBubble"); }
    void ShowKeepPlayingBubble() { ShowPlain("_keepPlayingBubble"); }
    void ShowEnoughTotemItemsBubble() { ShowPlain("_enoughTotemItemsBubble"); }
    void ShowCollectAllTotemItemsBubble() { ShowPlain("_collectAllTotemItemsBubble"); }
    void ShowNewExpeditionComingSoonBubble() { ShowPlain("_newExpeditionComingSoonBubble"); }
    void ShowKeepPlayToGetAvatarBubble() { ShowPlain("_keepPlayToGetAvatarBubble"); }
    void ShowInventoryEmptyBubble() { ShowPlain("_inventoryEmptyBubble"); }
    void ShowNoChargesBubble() { ShowPlain("_noChargesBubble"); }
    void ShowMoveToPreviousStepBubble() { ShowPlain("_moveToPreviousStepBubble"); }
    void ShowNothingToUseBubble() { ShowPlain("_nothingToUseBubble"); }
    void ShowCantOpenLinkBubble() { ShowPlain("_cantOpenLinkBubble"); }
    void DecorationsHelpBubble() { ShowPlain("_decorationsHelpBubble"); }

private:
    virtual void ShowPlain(const std::string& kind) = 0;
};

}  // namespace game

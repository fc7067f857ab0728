#pragma once

#include <string>
#include <string_view>

#include "engine/strings/text_key.h"
#include "engine/time/time_span.h"
#include "engine/ui/reason.h"

namespace game {

class Area;
enum class SortType;

// The toasts, which tell the player why something didn't happen. A new kind needs a line here, and its text. The HUD
// itself needs many services, so take this as engine::Lazy.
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

    void ShowThereIsNoEnergyBubble() { ShowPlain("toast__thereIsNoEnergyBubble"_text); }
    void ShowNotEnoughMergeSpaceBubble() { ShowPlain("toast__notEnoughMergeSpaceBubble"_text); }
    void ShowFinishTotemBubble() { ShowPlain("toast__finishTotemBubble"_text); }
    void ShowFinishGeneratorBubble() { ShowPlain("toast__finishGeneratorBubble"_text); }
    void ShowAreaOutOfOrderBubble() { ShowPlain("toast__areaOutOfOrderBubble"_text); }
    void ShowLevelAreaLockedTwistedBubble() { ShowPlain("toast__healAreasBubble"_text); }
    void ShowPaidTwistedAreaBubble() { ShowPlain("toast__paidTwistedAreaBubble"_text); }
    void ShowUnfinishedPartBubble() { ShowPlain("toast__unfinishedPartBubble"_text); }
    void ShowHouseNeedsNothingBubble() { ShowPlain("toast__houseNeedsNothingBubble"_text); }
    void ShowCleanAreaBubble() { ShowPlain("toast__cleanAreaBubble"_text); }
    void ShowNoInternetConnectionBubble() { ShowPlain("toast__noInternetConnectionBubble"_text); }
    void ShowNoAdBubble() { ShowPlain("toast__noAdBubble"_text); }
    void ShowProductSourceBoosterErrorBubble() { ShowPlain("toast__productBoosterErrorBubble"_text); }
    void ShowAviaryFullBubble() { ShowPlain("toast__aviaryFullBubble"_text); }
    void ShowAviaryLockedBubble() { ShowPlain("toast__aviaryLockedBubble"_text); }
    void ShowAviaryWrongChainBubble() { ShowPlain("toast__aviaryWrongChainBubble"_text); }
    void ShowAviaryWrongLevelBubble() { ShowPlain("toast__aviaryWrongLevelBubble"_text); }
    void ShowAviaryBrokenBubble() { ShowPlain("toast__aviaryBrokenBubble"_text); }
    void ShowManufacturingNotEnoughQueueSlotsBubble() {
        ShowPlain("toast__manufacturingNotEnoughQueueSlotsBubble"_text);
    }
    void ShowEnterGameTwoDaysInRow() { ShowPlain("toast__enterGameTwoDaysInRowBubble"_text); }
    void ShowKeepPlayingBubble() { ShowPlain("toast__keepPlayingBubble"_text); }
    void ShowEnoughTotemItemsBubble() { ShowPlain("toast__enoughTotemItemsBubble"_text); }
    void ShowCollectAllTotemItemsBubble() { ShowPlain("toast__collectAllTotemItemsBubble"_text); }
    void ShowNewExpeditionComingSoonBubble() { ShowPlain("toast__newExpeditionComingSoonBubble"_text); }
    void ShowKeepPlayToGetAvatarBubble() { ShowPlain("toast__keepPlayToGetAvatarBubble"_text); }
    void ShowInventoryEmptyBubble() { ShowPlain("toast__inventoryEmptyBubble"_text); }
    void ShowNoChargesBubble() { ShowPlain("toast__noChargesBubble"_text); }
    void ShowMoveToPreviousStepBubble() { ShowPlain("toast__moveToPreviousStepBubble"_text); }
    void ShowNothingToUseBubble() { ShowPlain("toast__nothingToUseBubble"_text); }
    void ShowCantOpenLinkBubble() { ShowPlain("toast__cantOpenLinkBubble"_text); }
    void DecorationsHelpBubble() { ShowPlain("toast__decorationsHelpBubble"_text); }

private:
    virtual void ShowPlain(const std::string& textKey) = 0;
};

}  // namespace game

/*
 * Registers the small panels as components and fills the two that need more than plain
 * assignments. One hands its maximum to a progress bar, the other works out for each sort whether
 * something is lacking.
 */
#include "ui/entity/panels/small_panels.h"

#include "board/sorting/sort_type.h"
#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"
#include "save/wallet/lack.h"
#include "ui/entity/widgets/progress_bar.h"

DEFINE_COMPONENT(game::CollectableBubbleOnTapViewModel)
DEFINE_COMPONENT(game::ActivateBoosterViewModel)
DEFINE_COMPONENT(game::UniversalMergeEntityBubbleOnTapViewModel)
DEFINE_COMPONENT(game::SuperWorkerPopupViewModel)
DEFINE_COMPONENT(game::ProductResourceSourceBubbleInProgressOnTapViewModel)
DEFINE_COMPONENT(game::ToolBoxActionBubbleViewModel)

using namespace engine;

namespace game {

void ProductResourceSourceBubbleInProgressOnTapViewModel::Init(int maxLevel) { _progressBar->Init(maxLevel); }

void ToolBoxActionBubbleViewModel::Init(int smallSortAmount, int bigSortAmount, int fieldObjectsAmount, bool isFree) {
    SmallSortAmount = smallSortAmount;
    // Amount 0 with isFree false gives the lack of that sort's currency; amount 2, or isFree true
    // with any amount, gives no reason.
    auto whyNone = [isFree](int amount, SortType type) {
        return isFree || amount > 0 ? std::nullopt : std::optional(LackOf(GetCurrencyIdBySortType(type)));
    };
    WhyNoSmallSort = whyNone(smallSortAmount, SortType::Small);
    BigSortAmount = bigSortAmount;
    WhyNoBigSort = whyNone(bigSortAmount, SortType::Big);
    FieldObjectsAmount = fieldObjectsAmount;
    IsFreeBigSort = isFree;
    // These are plain fields, not Property members, so their change is announced here, once all of
    // them are set.
    OnPropertyChanged("SmallSortAmount", "WhyNoSmallSort", "BigSortAmount", "WhyNoBigSort", "FieldObjectsAmount",
                      "IsFreeBigSort");
    LayOutNow(Owner());
}

}  // namespace game

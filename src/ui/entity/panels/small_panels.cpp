#include "ui/entity/panels/small_panels.h"

#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"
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

void ToolBoxActionBubbleViewModel::Init(int smallSortAmount, int bigSortAmount, int fieldObjectsAmount,
                                        bool isFreeBigSort) {
    SmallSortAmount = smallSortAmount;
    HasEnoughSmallSort = smallSortAmount > 0;
    BigSortAmount = bigSortAmount;
    HasEnoughBigSort = bigSortAmount > 0 || isFreeBigSort;
    FieldObjectsAmount = fieldObjectsAmount;
    IsFreeBigSort = isFreeBigSort;
    OnPropertyChanged("SmallSortAmount", "HasEnoughSmallSort", "BigSortAmount", "HasEnoughBigSort",
                      "FieldObjectsAmount", "IsFreeBigSort");
    LayOutNow(Owner());
}

}  // namespace game

/*
 * Prepares one card of the book: the expedition and live op it stands for, its indication, the
 * sprites of its island and the triggers of its animations. Construct must run before Init, which
 * uses the injected service and settings when the card has an expedition.
 */
#include "liveops/islands/ui/book/expeditions_book_item_view_model.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "engine/ui/widgets/image.h"
#include "liveops/islands/ui/island_color_settings.h"
#include "map/travel/map_indication_service.h"
#include "save/config/liveops/island_configs.h"

DEFINE_COMPONENT(game::ExpeditionsBookItemAnimator)
DEFINE_COMPONENT(game::ExpeditionsBookItemDecorationViewModel)
DEFINE_COMPONENT(game::ExpeditionsBookItemViewModel)

namespace game {

using namespace engine;

void ExpeditionsBookItemAnimator::PlaySelect() const { _cardAnimator->SetTrigger("Rotation"); }
void ExpeditionsBookItemAnimator::PlayDeselect() const { _cardAnimator->SetTrigger("Return"); }
void ExpeditionsBookItemAnimator::SetSelected() const { _cardAnimator->SetTrigger("Selected"); }
void ExpeditionsBookItemAnimator::PlayFlagReached() const { _flagAnimator->SetTrigger("Unlock"); }
void ExpeditionsBookItemAnimator::SetFlagReached() const { _flagAnimator->SetTrigger("Unlocked"); }

void ExpeditionsBookItemDecorationViewModel::Init(const LiveOpsIslandColorSettings& look) {
    _flag->Sprite = look.ExpeditionItemFlagSprite;
    _main->Sprite = look.ExpeditionItemMainSprite;
}

void ExpeditionsBookItemViewModel::Construct(MapIndicationService& indications,
                                             const LiveOpsIslandColorMapLevelSettings& settings) {
    // Kept as pointers, so both objects must outlive the card.
    _indications = &indications;
    _settings = &settings;
}

void ExpeditionsBookItemViewModel::Init(const game::ExpeditionConfig* expedition, const LiveOpsIslandConfig* liveOp,
                                        Click onClick) {
    ExpeditionConfig = expedition;
    LiveOpsConfig = liveOp;
    _onClick = std::move(onClick);
    // A card may stand for no expedition. The fields above are set all the same, so readers find a
    // null ExpeditionConfig and can skip the card.
    if (!expedition) return;
    HasIndication = _indications->HasIndication(expedition->LevelId);
    // A level without colour settings leaves the decorations as they are.
    if (const auto* look = _settings->Find(expedition->LevelId)) _decorations->Init(*look);
}

}  // namespace game

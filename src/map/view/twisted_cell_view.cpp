#include "map/view/twisted_cell_view.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/motion/object_tweens.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "map/grid/level_cell.h"

DEFINE_COMPONENT(game::TwistedCellView)

namespace game {

using namespace engine;

void TwistedCellView::SetCharmedState(const LevelCell& cell, bool isCharmed, bool isThickets) {
    charmedState->SetActive(isCharmed);
    thicketsState->SetActive(isThickets);
    if (!isCharmed) return;
    notUnlockedState->SetActive(false);
    charmedStateRenderer->Sprite = spritesConfig->GetBiomeCellSprite("Twisted", cell.Position());
    thicketsStateRenderer->Sprite = spritesConfig->GetBiomeCellSprite("Thickets", cell.Position());
}

void TwistedCellView::SetHealMaterial(const MaterialRef& material) { charmedStateRenderer->Material = material; }

void TwistedCellView::PlayThicketsAnim(bool active) {
    _fade.Kill();
    Tween fade = TintTo(*thicketsStateRenderer, Color(1, 1, 1, active ? 1 : 0), thicketsProperties.Duration)
                     .Ease(thicketsProperties.Ease);
    if (active) fade.OnStart([this] { thicketsState->SetActive(true); });
    _fade = Sequence()
                .Wait(thicketsProperties.Delay)
                .Append(fade)
                .Call([this, active] { thicketsState->SetActive(active); })
                .BoundTo(*this);
}

}  // namespace game

#include "liveops/twisted_park/map/twisted_island_visual.h"

#include <algorithm>

#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/catalogue/twisted_park_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/map/blooming_meadow.h"
#include "liveops/twisted_park/map/twisted_island_animator.h"
#include "liveops/twisted_park/map/twisted_island_border_controller.h"
#include "liveops/twisted_park/map/twisted_thickets.h"
#include "liveops/twisted_park/views/twisted_tree.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/view/areas/level_area_view.h"
#include "map/view/level_cell_view.h"
#include "map/view/level_view.h"
#include "map/view/twisted_cell_view.h"
#include "save/sections/twisted_park_data.h"
#include "simulation/game_state.h"

DEFINE_RECORD(game::TwistedIslandAreaElement)
DEFINE_COMPONENT(game::TwistedIslandVisual)

namespace game {

using namespace engine;

namespace {

bool Has(const std::vector<int>& indices, int index) { return std::ranges::count(indices, index) > 0; }

void SetMaterial(const TwistedIslandAreaElement& element, const MaterialRef& material) {
    if (element.CoverSprite) element.CoverSprite->Material = material;
    for (const auto& extra : element.ExtraVisuals) extra->Material = material;
    for (const auto& meadow : element.Meadows) meadow->Follow(material);
}

}  // namespace

void TwistedIslandVisual::Construct(GameState& state, TwistedParkDataProvider& data, ITwistedAreaServiceAdapter& park,
                                    IEventRouter& events) {
    _state = &state;
    _data = &data;
    _park = &park;
    _events = &events;
}

TwistedIslandAnimator& TwistedIslandVisual::Animator() const { return *animator; }
TwistedIslandBorderController& TwistedIslandVisual::BorderController() const { return *borderController; }

MaterialRef TwistedIslandVisual::CreateMaterial(Vector3 position, bool isHealed) const {
    MaterialRef material = effectMaterial.Copy();
    material->SetVector("_Coordinates", position);
    if (isHealed) material->SetFloat("_Radius", 1);
    return material;
}

const MetaIslandRuntimeAreaData* TwistedIslandVisual::FindArea(int areaIndex) const {
    auto found = std::ranges::find(_areaVisualData, areaIndex, &MetaIslandRuntimeAreaData::AreaIndex);
    return found == _areaVisualData.end() ? nullptr : &*found;
}

bool TwistedIslandVisual::SetBorderDelay(int areaIndex, float seconds) {
    auto found = std::ranges::find(_areaVisualData, areaIndex, &MetaIslandRuntimeAreaData::AreaIndex);
    if (found == _areaVisualData.end()) return false;
    found->BorderDelay = seconds;
    return true;
}

void TwistedIslandVisual::SetVisual() {
    _areaVisualData.clear();
    for (TwistedIslandAreaElement& element : areaElements) SetUpArea(element);
    std::ranges::sort(_areaVisualData, {}, &MetaIslandRuntimeAreaData::AreaIndex);
    SetUpTree();
    borderController->CreateBorderParticles();
    borderController->UpdateBorderParticles(true);
}

void TwistedIslandVisual::SetUpArea(TwistedIslandAreaElement& element) {
    auto found = std::ranges::find(_state->Areas, element.AreaIndex, &Area::Index);
    if (found == _state->Areas.end()) return;
    const Area& area = **found;
    const TwistedParkData* park = _data->Data.Get();
    const bool isHealed = park && Has(park->AreasData.HealedAreasIndices, area.Index);
    const bool isCleared = park && Has(park->AreasData.UnlockedAreasIndices, area.Index);

    const MaterialRef material = CreateMaterial(area.AreaView->Owner().Position(), isHealed);
    SetMaterial(element, material);
    for (const LevelCell* cell : area.Cells()) {
        auto& twisted = cell->CellView->TwistedCellView;
        if (!twisted) continue;  // the park's records don't list this area
        twisted->SetHealMaterial(material);
        twisted->SetCharmedState(*cell, !isHealed, !isCleared);
    }

    auto thickets =
        std::ranges::find_if(areasThickets, [&](const auto& one) { return one->AreaIndex() == area.Index; });
    if (thickets == areasThickets.end()) return;
    SetUpThickets(**thickets);
    _areaVisualData.push_back(
        {area.Index, material, element.BorderDelay, &element.ExtraVisuals, &element.BorderParticles});
}

void TwistedIslandVisual::SetUpThickets(TwistedIslandAreaThickets& thickets) {
    thickets.Initialize();
    thickets.UpdateVisual();
    auto update = [&thickets] { thickets.UpdateVisual(); };
    _events->Get<AreaRevealedEvent>().Subscribe(update).AddTo(_subscriptions);
    _events->Get<TwistedAreaUnlockedEvent>().Subscribe(update).AddTo(_subscriptions);
}

float TwistedIslandVisual::GrowOver() {
    constexpr float kSeconds = 1.6f;
    const bool isToGrow = std::ranges::any_of(areasThickets, [](const auto& thickets) { return thickets->IsToGrow(); });
    for (const auto& thickets : areasThickets) thickets->UpdateVisual();
    return isToGrow ? kSeconds : 0;
}

void TwistedIslandVisual::SetUpTree() {
    const auto* tree = Owner().GetAbove<LevelView>()->Owner().GetBelow<TwistedTree>(true);
    const Vector3 position = (tree ? tree->Owner() : Owner()).Position();
    const MaterialRef material = CreateMaterial(position, _park->IsAllAreasHealed());
    SetMaterial(treeElement, material);
    _treeVisualData = {treeElement.AreaIndex, material, treeElement.BorderDelay, &treeElement.ExtraVisuals,
                       &treeElement.BorderParticles};
}

}  // namespace game

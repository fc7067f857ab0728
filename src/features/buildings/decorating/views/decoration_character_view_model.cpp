#include "features/buildings/decorating/views/decoration_character_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "features/buildings/characters/views/character_skin_controller.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::DecorationCharacterViewModel)

namespace game {

using namespace engine;

void DecorationCharacterViewModel::SetFront(SortingLayer layer) {
    _layer = layer;
    if (_skin) _skin->SetLayer(layer);
}

void DecorationCharacterViewModel::SetMaterial(VisualState state) {
    _state = state;
    if (_skin) _skin->SetMaterial(state);
}

void DecorationCharacterViewModel::SetPhase(OrderPhase phase) {
    _phase = phase;
    if (_skin) _skin->SetPhase(phase);
}

Task<> DecorationCharacterViewModel::SyncVisual(Decoration decoration) {
    Ref<Object> loaded = co_await LoadNewest(decoration, _skinParent);
    if (!loaded) co_return;
    Ref<CharacterSkinController> skin = loaded->Get<CharacterSkinController>();
    if (auto old = std::exchange(_skin, skin)) old->Owner().Destroy();
    if (_layer) skin->SetLayer(*_layer);
    skin->SetMaterial(_state);
    skin->SetPhase(_phase);
}

}  // namespace game

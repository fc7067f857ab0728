#include "features/buildings/decorating/views/decoration_level_object.h"

#include <utility>

#include "engine/container/container.h"
#include "engine/scene/define_component.h"
#include "features/buildings/decorating/decorating_ui_service.h"
#include "features/buildings/decorating/ui/decorating_windows.h"
#include "features/buildings/decorating/ui/decoration_bubble_view_model.h"
#include "features/buildings/decorating/views/base_decoration_view_model.h"
#include "features/buildings/i_decorating_service.h"
#include "simulation/game_state.h"
#include "simulation/settings/game_ui_settings.h"

DEFINE_COMPONENT(game::DecorationLevelObject)

namespace game {

using namespace engine;

void DecorationLevelObject::Construct(GameState& state, const GameUISettings& settings, IDecoratingService& decorating,
                                      DecoratingUIService& marks, Container& container) {
    _state = &state;
    _settings = &settings;
    _decorating = &decorating;
    _marks = &marks;
    _container = &container;
}

std::string DecorationLevelObject::Id() const { return _decoration->GroupId(); }

void DecorationLevelObject::Init() {
    LevelObjectView::Init();
    _state->LevelObjectViews.emplace_back(*this);
}

void DecorationLevelObject::InitDecoration() { _decoration->Init(); }

void DecorationLevelObject::OnSelect() {
    OnDeselect();
    if (!_decorating->IsFeatureEnable() || !_marks->CanGroupBeShown(Id())) return;
    _bubble = _settings->DecoratingBubble->CopyAs<DecorationBubbleViewModel>(
        {.Parent = &*MarkerParent, .Injector = _container});
    _bubble->BubbleClicked.Add(*this, [this] { OpenWindow(); });
    _bubble->HasNewDecoration = _marks->HasNewDecoration(Id());
    _bubble->Owner().SetLocalPosition(Vector3(_bubbleData.Offset));
}

void DecorationLevelObject::OnDeselect() {
    if (auto bubble = std::exchange(_bubble, {})) bubble->Owner().Destroy();
}

void DecorationLevelObject::OpenWindow() {
    _container->Resolve<DecoratingWindows>().ShowGroup(Id());
    OnDeselect();
}

void DecorationLevelObject::OnCleanup() {
    _decoration->Dispose();
    std::erase_if(_state->LevelObjectViews, [this](const auto& view) { return view.Get() == this; });
}

}  // namespace game

#include "liveops/framework/ui/hud/live_ops_panel_view_model.h"

#include <algorithm>
#include <limits>

#include "engine/resources/resources.h"
#include "engine/scene/define_component.h"
#include "engine/scene/template.h"
#include "engine/strings/format.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/framework/ui/hud/base_live_ops_button_view_model.h"
#include "map/levels/map_level_service.h"
#include "ui/effects/bounce_effect_controller.h"

DEFINE_COMPONENT(game::LiveOpsPanelViewModel)

namespace game {

using namespace engine;

namespace {

// Sorted by kind, so that each week's event has the same place as the last one. Buttons of other features come last.
int RankOf(std::string_view serviceName) {
    auto type = ParseEnum<LiveOpsType>(serviceName);
    return type ? static_cast<int>(*type) : std::numeric_limits<int>::max();
}

}  // namespace

void LiveOpsPanelViewModel::Construct(Container& container, IEventRouter& events, ILiveOpsesService& liveOpses,
                                      LiveOpsDataProvider& section, MapLevelService& mapLevels) {
    _container = &container;
    _liveOpses = &liveOpses;
    _section = &section;
    _mapLevels = &mapLevels;
    events.Get<LiveOpsActivatedEvent>()
        .Subscribe([this](const std::string& id) { OnLiveOpsActivated(id); })
        .AddTo(_subscriptions);
    events.Get<LiveOpsDeactivatedEvent>()
        .Subscribe([this](const std::string& id) { OnLiveOpsDeactivated(id); })
        .AddTo(_subscriptions);
}

void LiveOpsPanelViewModel::Init() {
    if (_mapLevels->GetLevelType() != _mapLevelType) return;
    for (const auto& record : _section->Data->LiveOpsesData) {
        const BaseLiveOpsProcessor* liveOp = _liveOpses->TryGetProcessor(record->ID);
        if (liveOp && liveOp->IsPlayable()) OnLiveOpsActivated(record->ID);
    }
}

void LiveOpsPanelViewModel::Release() {
    for (const auto& button : std::exchange(_buttons, {})) button->Owner().Destroy();
}

void LiveOpsPanelViewModel::OnLiveOpsActivated(const std::string& id) {
    const BaseLiveOpsProcessor* liveOp = _liveOpses->TryGetProcessor(id);
    if (!liveOp || !liveOp->IsMapLevelValid(_mapLevelType) || liveOp->HasParam(LiveOpsParams::IgnoreHudButton)) return;
    TryCreateButton(id, ToText(liveOp->Config().Type));
}

void LiveOpsPanelViewModel::OnLiveOpsDeactivated(const std::string& id) {
    if (const BaseLiveOpsProcessor* liveOp = _liveOpses->TryGetProcessor(id))
        TryDestroyButton(id, ToText(liveOp->Config().Type));
}

void LiveOpsPanelViewModel::TryCreateButton(const std::string& id, const std::string& serviceName) {
    TemplateRef source(_templatesFolder + "/" + serviceName);
    if (TryGetButtonById(id) || !Resources::Current().Read("templates/" + source.Path(), ".xml")) return;
    auto& button = source->CopyAs<BaseLiveOpsButtonViewModel>({.Parent = _buttonsParent.Get(), .Injector = _container});
    auto next = std::ranges::find_if(
        _buttons, [&](const auto& other) { return RankOf(other->ServiceName()) > RankOf(serviceName); });
    auto standsHere = [this](const auto& other) { return other->Owner().Parent() == _buttonsParent.Get(); };
    button.Owner().MoveToIndex(static_cast<int>(std::count_if(_buttons.begin(), next, standsHere)));
    _buttons.emplace(next, &button);
    button.Init(id, serviceName, _flightTarget);
}

void LiveOpsPanelViewModel::TryDestroyButton(std::string_view id, std::string_view serviceName) {
    BaseLiveOpsButtonViewModel* button = TryGetButtonById(id);
    if (!button || button->ServiceName() != serviceName) return;
    std::erase_if(_buttons, [button](const auto& listed) { return listed.Get() == button; });
    button->Owner().Destroy();
}

BaseLiveOpsButtonViewModel* LiveOpsPanelViewModel::TryGetButtonByService(std::string_view serviceName) const {
    auto found =
        std::ranges::find_if(_buttons, [&](const auto& button) { return button->ServiceName() == serviceName; });
    return found == _buttons.end() ? nullptr : found->Get();
}

BaseLiveOpsButtonViewModel* LiveOpsPanelViewModel::TryGetButtonById(std::string_view id) const {
    auto found = std::ranges::find_if(_buttons, [id](const auto& button) { return button->Id() == id; });
    return found == _buttons.end() ? nullptr : found->Get();
}

void LiveOpsPanelViewModel::Animate(std::string_view serviceName, float duration, bool playParticles) {
    BaseLiveOpsButtonViewModel* button = TryGetButtonByService(serviceName);
    if (button && playParticles) button->BounceEffect->PlayTime(duration, 1);
}

}  // namespace game

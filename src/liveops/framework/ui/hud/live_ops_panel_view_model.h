#pragma once

#include <span>
#include <string>
#include <vector>

#include "framework/disposables/disposable_collection.h"
#include "save/config/map_level_type.h"
#include "ui/hud/game_ui_initializer.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Container;
}

namespace game {

class BaseLiveOpsButtonViewModel;
class IEventRouter;
class ILiveOpsesService;
class LiveOpsDataProvider;
class MapLevelService;

// Holds a button for every running live op of one kind of map whose type has a template in the panel's folder:
// Hud/LiveOps/Others/TimeReduction. That name is the button's service name.
class LiveOpsPanelViewModel final : public ViewModelBehaviour, public IGameUIInitializable, public IGameUIReleasable {
public:
    void Construct(engine::Container& container, IEventRouter& events, ILiveOpsesService& liveOpses,
                   LiveOpsDataProvider& section, MapLevelService& mapLevels);

    void Init() override;
    void Release() override;

    // Does nothing if the id has a button already, or the panel no template for this service.
    void TryCreateButton(const std::string& id, const std::string& serviceName);
    void TryDestroyButton(std::string_view id, std::string_view serviceName);
    // In their usual order, even if some have been moved elsewhere.
    std::span<const engine::Ref<BaseLiveOpsButtonViewModel>> Buttons() const { return _buttons; }
    // The first button of this service, or null.
    BaseLiveOpsButtonViewModel* TryGetButtonByService(std::string_view serviceName) const;
    BaseLiveOpsButtonViewModel* TryGetButtonById(std::string_view id) const;
    // Bounces the button while rewards arrive.
    void Animate(std::string_view serviceName, float duration, bool playParticles);

    RECORD_FROM(ViewModelBehaviour, LiveOpsPanelViewModel, _mapLevelType, _buttonsParent, _flightTarget,
                _templatesFolder)

private:
    void OnDestroyed() override { _subscriptions.Dispose(); }
    void OnLiveOpsActivated(const std::string& id);
    void OnLiveOpsDeactivated(const std::string& id);

    MapLevelType _mapLevelType{};
    engine::Ref<engine::Object> _buttonsParent;
    engine::Ref<engine::Object> _flightTarget;  // for panels whose buttons stand in a row
    std::string _templatesFolder;

    engine::Container* _container = nullptr;
    const ILiveOpsesService* _liveOpses = nullptr;
    const LiveOpsDataProvider* _section = nullptr;
    const MapLevelService* _mapLevels = nullptr;
    std::vector<engine::Ref<BaseLiveOpsButtonViewModel>> _buttons;
    DisposableCollection _subscriptions;
};

}  // namespace game

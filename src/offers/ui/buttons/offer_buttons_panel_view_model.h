#pragma once

#include <cstddef>
#include <string>
#include <utility>
#include <vector>

#include "engine/math/vector.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Container;
class Object;
class ScrollView;
}  // namespace engine

namespace game {

class BaseOfferWindow;
class IConfigManager;
class IEventRouter;
class ITimeService;
class MapLevelService;
class OfferButtonViewModel;
class OffersDataProvider;
class OffersUIService;
struct OfferCommonConfig;

// A button for each running offer with a time limit. The panel is on the HUD, and above an offer's window to switch to
// another offer.
class OfferButtonsPanelViewModel final : public ViewModelBehaviour, public engine::IUpdated {
public:
    std::string TargetOfferId;  // the offer whose window is open
    engine::Property<bool> HasButtons{this};

    void Construct(engine::Container& container, IEventRouter& events, OffersUIService& ui, MapLevelService& mapLevels,
                   IConfigManager& configs, ITimeService& time, OffersDataProvider& section);
    // The window that must close before that of another offer opens; may be null.
    void SetWindow(BaseOfferWindow* window);
    void PlayActivationAnimation();

    BOUND(HasButtons)
    RECORD_FROM(ViewModelBehaviour, OfferButtonsPanelViewModel, _buttonTemplate, _buttonsParent, _scrollView, _arrows,
                _isVertical, _autoScrollSpeed)

private:
    void OnCreated() override;
    void OnEnabled() override;
    void OnStarted() override;
    void OnUpdate() override;
    void OnDestroyed() override { _subscriptions.Dispose(); }

    // Does nothing if the offer has a button already, or should have none.
    void TrySpawnButton(const std::string& offerId);
    std::pair<int, std::ptrdiff_t> RankOf(const OfferButtonViewModel& button) const;
    void RemoveButton(const std::string& offerId);
    void ShowButtonsOfThisMap();
    void CountButtons();
    void ScrollTo(OfferButtonViewModel& button);
    engine::Task<> UpdateArrows();
    engine::Task<> SwitchTo(const OfferCommonConfig* offer);

    engine::TemplateRef _buttonTemplate;
    engine::Ref<engine::Object> _buttonsParent;
    engine::Ref<engine::ScrollView> _scrollView;  // these two may be absent
    engine::Ref<engine::Object> _arrows;
    bool _isVertical = false;
    float _autoScrollSpeed = 0.5f;

    engine::Container* _container = nullptr;
    IEventRouter* _events = nullptr;
    OffersUIService* _ui = nullptr;
    const MapLevelService* _mapLevels = nullptr;
    const IConfigManager* _configs = nullptr;
    const ITimeService* _time = nullptr;
    const OffersDataProvider* _section = nullptr;

    std::vector<engine::Ref<OfferButtonViewModel>> _buttons;
    engine::Ref<BaseOfferWindow> _window;
    engine::Tween _scrolling;
    DisposableCollection _subscriptions;
};

}  // namespace game

#pragma once

#include <functional>
#include <vector>

#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/rewards/reward_entry.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/entity/ui_view_factory.h"

namespace game {

class EntityViewUI;
class GameEntityView;
class IPurchaseWindows;

// What a tap on one type of entity does: act at once, or open a panel. Derived kinds write OnShow. This class hides the
// entity's bubbles, closes when the state changes, and removes the panel. See resource_source_popup_ui.cpp.
class EntityPopupUI : public engine::Tracked {
public:
    // Called once, by the manager. Whatever else a kind needs is passed to its constructor.
    void Init(EntityUIServices& services, IPurchaseWindows& windows);

    // The view must have a view UI.
    virtual void Show(GameEntityView& view);
    // Does nothing when it isn't shown.
    virtual void Hide();
    // Called every frame.
    virtual void UpdateUI() {}

protected:
    using Action = std::function<engine::Task<>()>;
    using CellOperation = engine::Task<> (IEntityController::*)(int x, int y);

    virtual void OnShow(const EntityPtr& entity) = 0;

    EntityUIServices& Services() const { return *_services; }
    IPurchaseWindows& Windows() const { return *_windows; }
    // Any operation on the entity may hide the popup, so ask this afterwards.
    bool IsShown() const { return _entity != nullptr; }

    // The placements in the entity's view UI. Throws when that is of another kind.
    template <class TViewUI>
    const auto& BubblesOf() const {
        return dynamic_cast<const TViewUI&>(*_entityViewUI).Bubbles;
    }

    // Creates a panel over the entity, which exists until the popup hides. Without a placement it stands where its
    // template says.
    template <class T, class... Placement>
    T& ShowPanel(const engine::TemplateRef& source, const Placement&... placement) {
        T& panel = _services->Factory.Create<T>(source, UIParent(), placement...);
        _panels.push_back(panel.Owner());
        return panel;
    }

    // Hides when the action has succeeded, unless the popup is shown for another entity by then.
    void HideAfter(Action action) { RunAndHide(std::move(action)).Forget(); }
    void HideAfter(CellOperation operation);
    // For a tap on a running countdown: ends it if that is free, else opens the window that sells that.
    void CompleteTimer();
    // The same for a countdown that costs something else than usual to end.
    void CompleteTimer(const RewardEntries& price);

    // Disposed of when the popup hides.
    DisposableCollection _subscriptions;

private:
    // False when ending the countdown costs something.
    bool TryCompleteForFree();
    engine::Object& UIParent() const;
    engine::Task<> RunAndHide(Action action);

    EntityUIServices* _services = nullptr;
    IPurchaseWindows* _windows = nullptr;
    EntityPtr _entity;
    engine::Ref<GameEntityView> _entityView;
    engine::Ref<EntityViewUI> _entityViewUI;
    std::vector<engine::Ref<engine::Object>> _panels;
};

}  // namespace game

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

// What a tap on one type of entity does: act at once, or open a panel. A kind writes OnShow; taking the entity's
// bubbles away, closing at a change of state and removing the panel are done here. See resource_source_popup_ui.cpp.
class EntityPopupUI : public engine::Tracked {
public:
    // Once, by the manager. What else a kind needs it takes in its constructor.
    void Init(EntityUIServices& services, IPurchaseWindows& windows);

    // The view must have a view UI.
    virtual void Show(GameEntityView& view);
    // Harmless when it isn't shown.
    virtual void Hide();
    // Every frame.
    virtual void UpdateUI() {}

protected:
    using Action = std::function<engine::Task<>()>;
    using CellOperation = engine::Task<> (IEntityController::*)(int x, int y);

    virtual void OnShow(const EntityPtr& entity) = 0;

    EntityUIServices& Services() const { return *_services; }
    IPurchaseWindows& Windows() const { return *_windows; }
    // False once it has been hidden, which any operation on the entity may bring about.
    bool IsShown() const { return _entity != nullptr; }

    // The placements that the entity's view UI has; throws when that is of another kind.
    template <class TViewUI>
    const auto& BubblesOf() const {
        return dynamic_cast<const TViewUI&>(*_entityViewUI).Bubbles;
    }

    // Over the entity, until the popup hides. Without a placement it stands as its template has it.
    template <class T, class... Placement>
    T& ShowPanel(const engine::TemplateRef& source, const Placement&... placement) {
        T& panel = _services->Factory.Create<T>(source, UIParent(), placement...);
        _panels.push_back(panel.Owner());
        return panel;
    }

    // Hides when the action has succeeded, unless the popup is shown for another entity by then.
    void HideAfter(Action action) { RunAndHide(std::move(action)).Forget(); }
    void HideAfter(CellOperation operation);
    // For a tap on a running countdown: its end for free, else the window that sells it.
    void CompleteTimer();
    // The same for one whose end has a price of its own.
    void CompleteTimer(const RewardEntries& price);

    // Ends when the popup hides.
    DisposableCollection _subscriptions;

private:
    // False when it must be paid for.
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

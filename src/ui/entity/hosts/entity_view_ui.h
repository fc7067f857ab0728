#pragma once

#include <functional>

#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/entity/hosts/base_view_ui.h"
#include "ui/entity/ui_view_factory.h"

namespace engine {
class CanvasGroup;
}

namespace game {

class IEntityController;
class LifetimeBubbleViewModel;
class LiveOpsBubbleViewModel;
class ResourceSourceBubbleReadyViewModel;
class RewardProcessor;
class ViewUIHelper;
struct EntityUIServices;
struct TimeInfo;

// The bubbles over one entity; it stands beside the entity's visual. This base shows the lifetime of a temporary entity
// and the badge of a live op. Kinds with other bubbles derive from StatefulViewUI.
class EntityViewUI : public BaseViewUI {
public:
    void Construct(EntityUIServices& services, ViewUIHelper& helper);

    // Called once, when the entity is available.
    void Init(EntityPtr entity);
    // Null before Init.
    const EntityPtr& Entity() const { return _entity; }

    // Ignored before Init.
    void SetActive(bool isActive) override;

    // Whether a tap may open the entity's popup, and its bubbles react to taps.
    bool IsInteractable() const { return _isInteractable; }
    void SetInteractable(bool isInteractable);

    virtual void CreateLiveOpsUI();

protected:
    using Action = std::function<engine::Task<>()>;

    // Derived kinds subscribe to events here.
    virtual void OnInit() {}
    void UpdateState() override { CreateLiveOpsUI(); }
    void CreateStateUI() override;
    void DestroyStateUI() override;
    void OnCleanup() override;

    EntityUIServices& Services() const { return *_services; }
    bool IsOnBoard() const;
    // Runs the operation on the cell where the entity stands at that time. Does nothing while the entity waits for that
    // cell, or when it has left the board.
    Action AtOwnCell(engine::Task<> (IEntityController::*operation)(int x, int y)) const;
    // For a bubble's button: as with any tap on the board, open panels are closed first.
    std::function<void()> AsTap(Action action) const;
    // Call this in kinds whose bubbles show whether there is room on the board.
    void UpdateWithFreeCells();
    // Call this in kinds whose bubbles show which workers are free.
    void UpdateWithWorkers();

    // ---- Bubbles for the states of derived kinds. Each is removed when the state changes.
    template <class T, class... Placement>
    T& ShowBubble(const engine::TemplateRef& source, const Placement&... placement) {
        T& bubble = Factory().template Create<T>(source, UIParent(), placement...);
        _popups.push_back(bubble.Owner());
        return bubble;
    }
    // Shows the first reward that hasn't been dropped yet; null when there is none.
    ResourceSourceBubbleReadyViewModel* ShowReadyBubble(const BubbleData& placement, Action onTap);
    // Updates the ready bubble with the present reward and room; null when no such bubble is shown.
    ResourceSourceBubbleReadyViewModel* RefreshReadyBubble();
    // Shows what an obsolete entity can be exchanged for; null when it gives nothing.
    ResourceSourceBubbleReadyViewModel* ShowReplacementBubble(RewardProcessor& rewards, const BubbleData& placement);
    // Shows the entity's countdown. If there is an action, the bubble offers to complete once that costs nothing.
    void ShowTimerBubble(const BubbleData& placement, Action onComplete = {});
    void ShowSuperWorkerTimer();
    void ShowSuperWorkerOffer();
    // Ends the countdown for free. The bubbles are removed first, so that no button can be pressed twice.
    engine::Task<> CompleteAtOnce();
    // False for a wait that is over before the player could read it.
    bool IsTimerWorthShowing() const;
    // Calls "show" with the entity's countdown, now and in every frame while the bubble exists.
    void FollowTimer(engine::Component& bubble, std::function<void(const TimeInfo&)> show);

private:
    void OnDestroyed() override { _subscriptions.Dispose(); }
    const UIViewFactory& Factory() const;
    void ListenToLiveOps();
    void DestroyLiveOpsUI();

    BubbleData _lifeTimeBubbleData;
    BubbleData _liveOpsBubbleData;

    EntityUIServices* _services = nullptr;
    ViewUIHelper* _viewUIHelper = nullptr;
    EntityPtr _entity;
    bool _isInteractable = true;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    engine::Ref<LifetimeBubbleViewModel> _lifetimeBubble;
    engine::Ref<LiveOpsBubbleViewModel> _liveOpsBubble;
    engine::Ref<ResourceSourceBubbleReadyViewModel> _readyBubble;

    RECORD_FROM(BaseViewUI, EntityViewUI, _lifeTimeBubbleData, _liveOpsBubbleData)
};

}  // namespace game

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

// The bubbles over one entity; it stands beside the entity's visual. By itself it shows the lifetime of a temporary
// entity and the badge of a live op. A kind with bubbles of its own derives from StatefulViewUI.
class EntityViewUI : public BaseViewUI {
public:
    void Construct(EntityUIServices& services, ViewUIHelper& helper);

    // Once, when the entity is available.
    void Init(EntityPtr entity);
    // Null before Init.
    const EntityPtr& Entity() const { return _entity; }

    // Ignored before Init.
    void SetActive(bool isActive) override;

    // Whether a tap may open the entity's popup, and its bubbles take taps.
    bool IsInteractable() const { return _isInteractable; }
    void SetInteractable(bool isInteractable);

    virtual void CreateLiveOpsUI();

protected:
    using Action = std::function<engine::Task<>()>;

    // A kind takes its subscriptions here.
    virtual void OnInit() {}
    void UpdateState() override { CreateLiveOpsUI(); }
    void CreateStateUI() override;
    void DestroyStateUI() override;
    void OnCleanup() override;

    EntityUIServices& Services() const { return *_services; }
    bool IsOnBoard() const;
    // The operation on the cell where the entity stands by then; nothing while it waits for that cell, or has left it.
    Action AtOwnCell(engine::Task<> (IEntityController::*operation)(int x, int y)) const;
    // For a bubble's button: like any tap on the board, it first closes what is open.
    std::function<void()> AsTap(Action action) const;
    // For kinds whose bubbles tell whether there is room.
    void UpdateWithFreeCells();
    // For kinds whose bubbles tell who could work on them.
    void UpdateWithWorkers();

    // ---- What the kinds make their states of. Each of these bubbles goes with the state.
    template <class T, class... Placement>
    T& ShowBubble(const engine::TemplateRef& source, const Placement&... placement) {
        T& bubble = Factory().template Create<T>(source, UIParent(), placement...);
        _popups.push_back(bubble.Owner());
        return bubble;
    }
    // With the first reward that waits; null when there is none.
    ResourceSourceBubbleReadyViewModel* ShowReadyBubble(const BubbleData& placement, Action onTap);
    // Gives the ready bubble the reward and the room of this moment; null when none is shown.
    ResourceSourceBubbleReadyViewModel* RefreshReadyBubble();
    // With what an obsolete entity can be exchanged for; null when there is nothing.
    ResourceSourceBubbleReadyViewModel* ShowReplacementBubble(RewardProcessor& rewards, const BubbleData& placement);
    // The entity's countdown. With an action it offers to complete once that is free.
    void ShowTimerBubble(const BubbleData& placement, Action onComplete = {});
    void ShowSuperWorkerTimer();
    void ShowSuperWorkerOffer();
    // Ends the countdown for free. The bubbles go first, so that no button is pressed twice.
    engine::Task<> CompleteAtOnce();
    // A short wait is over before it could be read.
    bool IsTimerWorthShowing() const;
    // Hands the entity's countdown to the call, now and in every frame of the bubble's life.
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

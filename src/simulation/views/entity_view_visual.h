#pragma once

#include <vector>

#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "framework/disposables/disposable_collection.h"
#include "simulation/views/i_highlightable_view.h"

namespace engine {
class SortingGroup;
class SpriteRenderer;
class MaterialRef;
}  // namespace engine

namespace game {

class AudioService;
class EntityViewUI;
class GameEntity;
class GameEntityView;
struct VisualSystemSettings;

enum class VisualState { Normal, Lighter, Grey, Locked };
ENUM_NAMES(VisualState, Normal, Lighter, Grey, Locked)

// The root of an entity's own template, under its view. Each kind of entity derives its visual from this.
class EntityViewVisual : public engine::Component, public IHighlightableView {
public:
    engine::Ref<engine::SortingGroup> MainSortingGroup;  // these three may be absent
    engine::Ref<engine::SpriteRenderer> MainRenderer;
    engine::Ref<engine::Object> BubbleParent;
    VisualState ActiveVisualState = VisualState::Normal;
    VisualState DisabledVisualState = VisualState::Normal;
    RECORD_FROM(engine::Component, EntityViewVisual, MainSortingGroup, MainRenderer, BubbleParent, ActiveVisualState,
                DisabledVisualState)

    void Construct(VisualSystemSettings& settings, AudioService& audio);

    virtual void Init(GameEntityView& view);
    // Shows the entity as it is now.
    virtual void UpdateData();
    void SetFront(bool isFront) override;
    void OnEntityClick();
    // Once, when the view starts to go.
    void Cleanup();

    virtual const engine::MaterialRef& DefaultMaterial() const;
    // The one that the entity's state asks for.
    virtual void SetMaterial(engine::SpriteRenderer& renderer);
    virtual void SetMaterial(engine::SpriteRenderer& renderer, const engine::MaterialRef& material);

    // A remembered tween is killed by the clean-up.
    void AddTweenReference(engine::Tween tween);
    void RemoveCompletedTweens();
    void StopActiveTweens();

    GameEntityView& View() const { return *_view; }
    // Null for a kind without bubbles.
    EntityViewUI* ViewUI() const { return _viewUI.Get(); }
    // Where the bubble hangs: BubbleParent, or else the view's object.
    engine::Object& UIParent() const;

protected:
    virtual void OnCleanup() {}

    GameEntity& Entity() const;
    // One that the template has left out is logged.
    void SetLayer(const engine::Ref<engine::SortingGroup>& group, bool isFront) const;
    void SetLayer(const engine::Ref<engine::SpriteRenderer>& renderer, bool isFront) const;

    const VisualSystemSettings* _settings = nullptr;
    AudioService* _audio = nullptr;
    DisposableCollection _subscriptions;

private:
    void InitUIOnceAvailable();
    const engine::MaterialRef& MaterialOfState() const;

    engine::Ref<GameEntityView> _view;
    engine::Ref<EntityViewUI> _viewUI;
    bool _isUIInitialized = false;
    std::vector<engine::Tween> _tweens;
};

}  // namespace game

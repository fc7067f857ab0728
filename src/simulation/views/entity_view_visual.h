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

// The root of an entity's own template, below its view. Each kind of entity has its own derived class.
class EntityViewVisual : public engine::Component, public IHighlightableView {
public:
    engine::Ref<engine::SortingGroup> MainSortingGroup;  // these three may be null
    engine::Ref<engine::SpriteRenderer> MainRenderer;
    engine::Ref<engine::Object> BubbleParent;
    VisualState ActiveVisualState = VisualState::Normal;
    VisualState DisabledVisualState = VisualState::Normal;
    RECORD_FROM(engine::Component, EntityViewVisual, MainSortingGroup, MainRenderer, BubbleParent, ActiveVisualState,
                DisabledVisualState)

    void Construct(VisualSystemSettings& settings, AudioService& audio);

    virtual void Init(GameEntityView& view);
    // Updates the look after the entity has changed.
    virtual void UpdateData();
    void SetFront(bool isFront) override;
    void OnEntityClick();
    // Called once, when the view begins to disappear.
    void Cleanup();

    virtual const engine::MaterialRef& DefaultMaterial() const;
    // Sets the material that fits the entity's state.
    virtual void SetMaterial(engine::SpriteRenderer& renderer);
    virtual void SetMaterial(engine::SpriteRenderer& renderer, const engine::MaterialRef& material);

    // Remembers a tween, which is killed when the view is cleaned up or moves.
    void AddTweenReference(engine::Tween tween);
    void RemoveCompletedTweens();
    void StopActiveTweens();

    GameEntityView& View() const { return *_view; }
    // Null for a kind of entity without bubbles.
    EntityViewUI* ViewUI() const { return _viewUI.Get(); }
    // The parent of the bubbles: BubbleParent, or else the view's object.
    engine::Object& UIParent() const;

protected:
    virtual void OnCleanup() {}

    GameEntity& Entity() const;
    // Logs an error if the template has no such group.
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

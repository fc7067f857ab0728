#pragma once

#include <string>
#include <vector>

#include "engine/scene/component.h"
#include "framework/application/auto_inject_component.h"
#include "framework/disposables/disposable_collection.h"
#include "simulation/views/i_highlightable_view.h"

namespace engine {
class SpriteRenderer;
}

namespace game {

// Something that is part of a map's own template: a bridge, a tree, a decoration.
class LevelObjectView : public engine::Component, public IHighlightableView {
public:
    engine::Ref<engine::Object> MarkerParent;
    std::vector<engine::Ref<engine::SpriteRenderer>> Renderers;
    RECORD_FROM(engine::Component, LevelObjectView, MarkerParent, Renderers)

    virtual std::string Id() const = 0;
    virtual void Init();
    virtual void UpdateView() {}
    virtual void OnSelect() {}
    virtual void OnDeselect() {}
    virtual void Clear() {}
    void SetFront(bool isFront) override;
    // Called when the player leaves the map.
    void Cleanup();

protected:
    virtual void OnCleanup() {}

    DisposableCollection _subscriptions;

private:
    AutoInjectComponent _autoInject;
};

}  // namespace game

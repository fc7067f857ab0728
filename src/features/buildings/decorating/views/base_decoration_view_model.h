#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "features/buildings/decorating/decorating_map_service.h"
#include "features/buildings/decorating/decoration.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Object;
}

namespace game {

class IAssetsFactory;
class IDecoratingService;
class IEventRouter;

// Shows the chosen look of one group. The object that contains it calls Init and Dispose.
class BaseDecorationViewModel : public ViewModelBehaviour, public IMapDecoration {
public:
    void Construct(IEventRouter& events, IDecoratingService& decorating, IAssetsFactory& assets,
                   DecoratingMapService& map);

    void Init();
    virtual void Dispose();

    const std::string& GroupId() const override { return _groupId; }
    engine::Object& Transform() const override { return Owner(); }
    const std::string& CurrentId() const { return _currentId; }

    RECORD_FROM(ViewModelBehaviour, BaseDecorationViewModel, _groupId)

protected:
    virtual void OnConstruct() {}
    virtual engine::Task<> SyncVisual(Decoration decoration) = 0;
    // Whether the player can see this place, so that its default look becomes available to him.
    virtual bool IsReadyToShow() const = 0;

    // Creates a copy of the look's template. Empty if another look was requested meanwhile, or this view was destroyed.
    engine::Task<engine::Ref<engine::Object>> LoadNewest(Decoration decoration, engine::Ref<engine::Object> parent);
    void OnDestroyed() override { Dispose(); }

    IEventRouter* _eventRouter = nullptr;
    IDecoratingService* _decoratingService = nullptr;
    DisposableCollection _subscriptions;

private:
    void Sync();

    std::string _groupId;

    IAssetsFactory* _assetsFactory = nullptr;
    engine::Ref<DecoratingMapService> _map;
    std::string _currentId;
    int _loadsBegun = 0;
};

// For a look that consists of one picture, which a template can bind.
class DecorationSpriteViewModel : public BaseDecorationViewModel {
public:
    engine::Property<engine::SpriteRef> Decoration{this};

    BOUND(Decoration)
    RECORD_FROM(BaseDecorationViewModel, DecorationSpriteViewModel)

protected:
    engine::Task<> SyncVisual(game::Decoration decoration) override;
};

}  // namespace game

#pragma once

#include "engine/scene/ref.h"

namespace game {

class EntityChainService;
class GameEntity;
class GameState;
class IProductService;
class WorkerService;
class EntityViewVisual;

// Lights up the entities on which a dragged builder, house part or booster can be used.
class DragHighlights {
public:
    DragHighlights(GameState& state, EntityChainService& chains, WorkerService& workers, IProductService& products)
        : _state(state), _chains(chains), _workers(workers), _products(products) {}

    void Begin(const GameEntity& dragged);
    // Ends all highlights, even if the dragged entity has been used up.
    void End();

private:
    enum class Lit { Nothing, WorkSites, House, ProductSources };

    EntityViewVisual* FindHouseOf(const GameEntity& part) const;
    void Switch(bool isOn);

    const GameState& _state;
    const EntityChainService& _chains;
    WorkerService& _workers;
    IProductService& _products;
    Lit _lit = Lit::Nothing;
    engine::Ref<EntityViewVisual> _house;
};

}  // namespace game

#pragma once

#include "engine/math/vector.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class CameraRoot;
class EntityOfferService;
class GameState;
class IEventHandler;
class OfferObjectView;
class UIService;
struct OfferSystemSettings;

// Shows the board offers that are due. A tap opens one, a drag moves it aside. When it is far beyond the map's border,
// it is removed.
class FlyingOffersMoveSystem final : public FrameTimeSystem<ExecutionOrder::Click - 2> {
public:
    FlyingOffersMoveSystem(GameState& state, const OfferSystemSettings& settings, IEventHandler& input,
                           CameraRoot& camera, EntityOfferService& offers, UIService& ui)
        : _state(state), _settings(settings), _input(input), _camera(camera), _offers(offers), _ui(ui) {}

    bool AllowInteraction = true;

    void DoUpdate(float) override;

private:
    engine::Vector3 GroundUnder(engine::Vector2 pointer) const;
    OfferObjectView* FindAt(engine::Vector3 ground) const;
    void Open(engine::Vector3 ground);
    void PickUp(engine::Vector3 ground);
    void Drag();
    void EndDrag();
    void RemoveStrays();

    GameState& _state;
    const OfferSystemSettings& _settings;
    const IEventHandler& _input;
    CameraRoot& _camera;
    EntityOfferService& _offers;
    UIService& _ui;
    bool _isDragActive = false;
    engine::Vector3 _moveShift;  // from the pointer to the dragged offer
};

}  // namespace game

#pragma once

#include <string>

#include "engine/math/vector.h"
#include "offers/board/entity_offer_processor.h"

namespace game {

class GameState;
class IConfigManager;
class IEventRouter;

// Offers a second one of an item that the player has for the first time.
class NewEntityOfferProcessor final : public EntityOfferProcessor {
public:
    NewEntityOfferProcessor(IConfigManager& configs, IEventRouter& events, GameState& state);

private:
    void OnExplored(const std::string& entityId);

    const GameState& _state;
};

}  // namespace game

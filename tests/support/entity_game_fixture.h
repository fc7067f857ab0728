#pragma once

#include <algorithm>

#include "map/i_entity_map.h"
#include "save/config/config_manager.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"
#include "support/entity_kinds.h"
#include "support/game_fixture.h"
#include "support/shipped_config.h"

// The running game with every kind of entity in its config, until a restart. Those kinds have no pictures.
class EntityGameTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        Get<game::ConfigManager>().Load(ShippedConfigWith(kMoreEntityKinds));
    }

    game::GameState& State() { return Get<game::GameState>(); }
    game::IEntityProcessor& Processor() { return Get<game::IEntityProcessor>(); }
    engine::Vector2Int FreeCell() { return Get<game::IEntityMap>().GetClosestEmptyCellIndex({7, 7}).value(); }
    // On a free cell, without a view.
    game::EntityPtr Put(std::string_view id) {
        engine::Vector2Int cell = FreeCell();
        return Processor().Create(id, cell.X, cell.Y).Build();
    }
    bool IsInLevel(const game::EntityPtr& entity) { return std::ranges::count(State().Entities, entity) > 0; }
};

#pragma once

#include "engine/animation/animator.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/scenes.h"
#include "simulation/requests/view_requests.h"
#include "simulation/views/visual_of.h"
#include "support/entity_game_fixture.h"

// The running game, with the first area emptied.
class ViewTest : public EntityGameTest {
protected:
    void SetUp() override {
        EntityGameTest::SetUp();
        ClearBoard(Game);
    }

    game::EntityPtr Ask(std::string_view id, engine::Vector2Int cell, game::ViewSpawnMethod method = {}) {
        State().IsDirty = true;
        return Processor().Create(id, cell.X, cell.Y).WithView(std::move(method)).Build();
    }
    // The view has been updated for one frame.
    game::EntityPtr Show(std::string_view id, engine::Vector2Int cell, game::ViewSpawnMethod method = {}) {
        game::EntityPtr entity = Ask(id, cell, std::move(method));
        Game.Frames(1);
        return entity;
    }
    engine::Vector3 Middle(engine::Vector2Int cell) {
        return Get<game::IEntityMap>().GetWorldPositionByCellIndex(cell).value();
    }
    static std::string_view MaterialOf(const game::EntityPtr& entity) {
        return game::VisualOf(*entity)->MainRenderer->Material.Name();
    }
    // Finds them in all scenes, even if no list of the game state has them.
    template <class T>
    static size_t CountAlive() {
        size_t count = 0;
        for (const auto& scene : engine::Scenes::Current().Loaded()) {
            for (const engine::Object* root : scene->Roots()) count += root->AllBelow<T>(true).size();
        }
        return count;
    }
    size_t TakeErrors() { return std::exchange(Game.Errors, {}).size(); }
};

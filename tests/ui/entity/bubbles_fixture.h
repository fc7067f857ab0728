#pragma once

#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "support/game_fixture.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/entity/popups/entities_popups_manager.h"

// The empty first island, with access to what is shown above its entities.
class BubblesTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        ClearBoard(Game);
    }

    game::EntityPtr Put(std::string_view id, engine::Vector2Int cell = {6, 6}) {
        game::EntityPtr entity = PutEntity(Game, cell, id);
        Game.Frames(2);
        return entity;
    }

    void Open(const game::EntityPtr& entity) { Popups().ShowEntityPopup(*entity->View); }
    game::EntitiesPopupsManager& Popups() { return Get<game::EntitiesPopupsManager>(); }
    static game::EntityViewUI& ViewUIOf(const game::EntityPtr& entity) { return *entity->View->Visual->ViewUI(); }

    // Sets a timer of one minute, with berries waiting behind an empty line.
    static void SetTimer(const game::EntityPtr& entity, bool isActive, bool isFinished, float left) {
        auto& timer = entity->Get<game::IUpdatableEntity>();
        timer.IsActive = isActive;
        timer.IsFinished = isFinished;
        timer.TotalTime = 60;
        timer.TimeLeft = left;
        entity->Get<game::IHasRewards>().Rewards = {{"Soft_1", 0}, {"berry_1", 2}};
        ViewUIOf(entity).UpdateUI();
    }

    template <class T>
    static T* Over(const game::EntityPtr& entity) {
        return ViewUIOf(entity).UIParent().GetBelow<T>();
    }

    // The names of all that is shown over it, in order: "Ready Stars".
    static std::string ShownOver(const game::EntityPtr& entity) {
        std::string names;
        for (const engine::Object* bubble : ViewUIOf(entity).UIParent().Children()) {
            if (bubble->IsActive()) names += (names.empty() ? "" : " ") + bubble->Name;
        }
        return names;
    }

    // A bubble by itself, with the game's services.
    template <class T>
    T& Make(const char* path) {
        return engine::TemplateRef(path)->CopyAs<T>({.Injector = &Game.Services()});
    }
};

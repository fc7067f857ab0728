#pragma once

#include <algorithm>
#include <memory>

#include "board/merging/merge.h"
#include "engine/scene/object.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "map/i_entity_map.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "support/cell_printing.h"
#include "support/game_fixture.h"
#include "support/second_level.h"
#include "support/shipped_config.h"

// Items that the first island doesn't have, with pictures of others.
inline constexpr char kBoardTestItems[] = R"([
{"$type": "CollectableConfig", "Id": "plank", "VisualPath": "Entities/wand_1", "ResourceID": "Soft", "SizeX": 1, "SizeY": 1, "MergedID": "barn"},
{"$type": "CollectableConfig", "Id": "barn", "VisualPath": "Entities/wand_2", "ResourceID": "Soft", "SizeX": 2, "SizeY": 2},
{"$type": "CollectableConfig", "Id": "hall", "VisualPath": "Entities/wand_3", "ResourceID": "Soft", "SizeX": 3, "SizeY": 2},
{"$type": "FixedCollectionConfig", "Id": "barn_chest", "VisualPath": "Entities/chest_1", "SizeX": 1, "SizeY": 1,
 "ResourceIDs": ["barn"], "ResourceValues": [1]},
{"$type": "CharacterConfig", "Id": "hero"},
{"$type": "StubConfig", "Id": "toy_1", "VisualPath": "Entities/HardPiece"},
{"$type": "EntityChainConfig", "Id": "HeroChain", "Type": "Character", "Entities": ["toy_1", "hero"]},
{"$type": "StubConfig", "Id": "brick_1", "VisualPath": "Entities/HardPiece", "MergedID": "brick_2"},
{"$type": "StubConfig", "Id": "brick_2", "VisualPath": "Entities/HardPiece", "MergedID": "brick_3", "Experience": 5,
 "MergeRewardIDs": ["Soft", "Experience"], "MergeRewardValues": [7, 2]},
{"$type": "StubConfig", "Id": "brick_3", "VisualPath": "Entities/HardPiece"},
{"$type": "HouseConfig", "Id": "cottage", "VisualPath": "Entities/bramble", "PartID": "brick_3"},
{"$type": "EntityChainConfig", "Id": "CottageChain", "Type": "House", "Entities": ["brick_1", "brick_2", "brick_3", "cottage"]},
{"$type": "StubConfig", "Id": "seed_1", "VisualPath": "Entities/HardPiece", "ActivationTime": 30, "ActivationResource": "Hard",
 "ActivationResourceCost": 1},
{"$type": "StubConfig", "Id": "seed_2", "VisualPath": "Entities/HardPiece"},
{"$type": "StubConfig", "Id": "seed_3", "VisualPath": "Entities/HardPiece"},
{"$type": "EntityChainConfig", "Id": "SeedChain", "Type": "ProductResourceSource", "Entities": ["seed_1", "seed_2", "seed_3"]},
{"$type": "UniversalMergeEntityConfig", "Id": "joker", "VisualPath": "Entities/wand_4", "SizeX": 1, "SizeY": 1}
])";

// The running game. Its open area, rows and columns 4 to 9, is empty.
class BoardTest : public GameTest {
protected:
    using Cell = engine::Vector2Int;

    void SetUp() override {
        WriteSecondLevel(Content, kBoardTestItems);
        GameTest::SetUp();
        ClearBoard(Game);
        Player.LookAt(Cell{6, 6});
    }

    game::GameState& State() { return Get<game::GameState>(); }
    game::IEntityMap& Map() { return Get<game::IEntityMap>(); }
    std::string At(Cell cell) { return EntityIdAt(Game, cell); }
    engine::Vector3 WorldOf(Cell cell) { return Map().GetWorldPositionByCellIndex(cell).value(); }

    game::EntityPtr Put(std::string_view id, Cell cell) { return PutEntity(Game, cell, id); }
    game::Entities PutAll(std::string_view id, std::initializer_list<Cell> cells) {
        game::Entities entities;
        for (Cell cell : cells) entities.push_back(Put(id, cell));
        return entities;
    }
    void FillUp(std::string_view id) {
        while (auto cell = Map().GetClosestEmptyCellIndex({6, 6})) Put(id, *cell);
    }

    // Throws the exception of the command.
    template <class Command>
    void Run(Command command) {
        engine::Task<> task = Get<game::ICommandsProcessor>().Execute(std::move(command));
        if (!task.Failure()) return;
        Game.Errors.clear();
        std::rethrow_exception(task.Failure());
    }

    // Collects the lists of entities of all further events of this class.
    template <class Event>
    std::shared_ptr<std::vector<game::Entities>> Record() {
        auto heard = std::make_shared<std::vector<game::Entities>>();
        Get<game::IEventRouter>()
            .Get<Event>()
            .Subscribe([heard](const auto& payload) {
                if constexpr (std::is_same_v<Event, game::MergeEvent>) {
                    heard->push_back(payload.ForGood());
                } else {
                    heard->push_back(payload);
                }
            })
            .AddTo(_subscriptions);
        return heard;
    }

private:
    game::DisposableCollection _subscriptions;
};

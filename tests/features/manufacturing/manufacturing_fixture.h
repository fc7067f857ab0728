/*
 * Sets the stage for manufacturing tests: two houses on a cleared board, a stocked wallet, and
 * shortcuts to order goods, pass time and work the window. The game is restarted once before a
 * test begins, so tests start from loaded state. Orders go straight to the service or through the
 * player's drags, and results are read from the house's component.
 */
#pragma once

#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "map/i_map.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "support/game/house_stage.h"
#include "support/game_fixture.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

// A bakery with three slots, a dairy with one, and plenty of everything.
class ManufacturingTest : public GameTest {
protected:
    static constexpr int kPlenty = 5000;

    void SetUp() override {
        GameTest::SetUp();
        ClearBoard(Game);
        PutHouse(Game, {5, 6}, "house_bakery", 2, 3);
        PutHouse(Game, {8, 4}, "house_dairy");
        for (const char* id : {"Corn", "Apple", "Milk", "Egg", "Hard"}) SetCurrency(Game, id, kPlenty);
        Game.Restart();
    }

    ManufacturingService& Service() { return Get<ManufacturingService>(); }
    // Looks the house up by its cell on each call, so that after a restart a test gets the entity
    // now on the board.
    EntityPtr Bakery() { return Get<IMap>().GetEntityOnCell({5, 6}); }
    EntityPtr Dairy() { return Get<IMap>().GetEntityOnCell({8, 4}); }
    static ManufacturingComponent& Line(const EntityPtr& house) { return house->Get<ManufacturingComponent>(); }
    void Queue(const char* goodsId) { Service().AddToQueue(Bakery(), goodsId).Forget(); }
    // Moves the clock but runs no frame, so a test has to call Frames or Wait before it can see
    // what the time has done.
    void Pass(double seconds) { Game.Clock.Move(engine::TimeSpan::FromSeconds(seconds)); }

    ManufacturingPopupViewModel& Window() { return Get<IUiManager>().InstanceOf<ManufacturingPopupViewModel>(); }
    void Open(const EntityPtr& house) {
        Get<IUiManager>().ShowInstanceAsync<ManufacturingPopupViewModel>().Forget();
        Window().Init(house, false);
        Game.Wait(0.4f);
    }
    void Tap(std::string_view name) { Player.Tap(Player.Find(name)); }
    void Drop(const std::string& goodsId) { Player.Drag(Player.Find("Goods/" + goodsId), Player.Find("Room/Machine")); }
};

}  // namespace game

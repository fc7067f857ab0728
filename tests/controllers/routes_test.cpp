#include <gtest/gtest.h>

#include "controllers/entity_controller_proxy.h"
#include "controllers/ui_controller_proxy.h"
#include "framework/routes/i_app_router.h"
#include "support/noting_router.h"

namespace game {
namespace {

// Templates name routes as texts, so their format must not change. One call for each form of parameters.
TEST(ControllerProxies, WriteEachArgumentUnderItsName) {
    NotingRouter router;
    EntityControllerProxy entity(router);
    UIControllerProxy ui(router);
    entity.Move(1, 2, 3, 4).Forget();
    entity.CollectEntities(3, 4, true).Forget();
    entity.UpgradeHouse(1, 2, 3, 4).Forget();
    entity.StartCharacterProducing(1, 2, "pie").Forget();
    entity.CreateResourceFromFloatingGift("berry_1", 1, 2, 0.5f).Forget();
    entity.AddEntityToAviary(1, 2, true, false).Forget();
    entity.CollectEntityExplorationReward("berry_1", nullptr).Forget();
    ui.HandleCellClick(1, 2).Forget();
    ui.OpenEnergyWindow().Forget();
    EXPECT_EQ(router.Routes, R"(Entity/Move?oldX=1&oldY=2&x=3&y=4
Entity/CollectEntities?x=3&y=4&force=True
Entity/UpgradeHouse?partX=1&partY=2&houseX=3&houseY=4
Entity/StartCharacterProducing?x=1&y=2&productID=pie
Entity/CreateResourceFromFloatingGift?resourceId=berry_1&x=1&y=2&delay=0.5
Entity/AddEntityToAviary?x=1&y=2&openWindow=True&requestConfirm=False
Entity/CollectEntityExplorationReward?entityId=berry_1
UI/HandleCellClick?x=1&y=2
UI/OpenEnergyWindow
)");
}

}  // namespace
}  // namespace game

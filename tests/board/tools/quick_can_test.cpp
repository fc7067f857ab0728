/*
 * Drags a booster onto a producing field through the real input and its confirm window, and checks
 * that production finishes and the booster is used up. The field gets a template of its own,
 * written in the constructor because that runs before SetUp.
 */
#include "save/config/i_config_manager.h"
#include "support/production_fixture.h"

namespace game {
namespace {

class QuickCan : public ProductionTest {
protected:
    QuickCan() {
        Content.Write("templates/Entities/field.xml", R"(
<Object template="Entities/prototypes/item">
    <ProductResourceSourceViewVisual MainSortingGroup="." MainRenderer="#Picture" BubbleParent="#Bubbles"
        RechargingRenderer="#Other" DepletedRenderer="#Other" CooldownFx="#Other" BoosterFx="#Other"/>
    <Object name="Body"> <Object name="Picture"> <SpriteRenderer Sprite="items/flower_1"/> </Object> </Object>
    <Object name="Other"> <SpriteRenderer/> <ParticleSystem Sprite="fx/drop"/> </Object>
</Object>)");
    }
};

TEST_F(QuickCan, DraggedOntoAGrowingFieldItRipensIt) {
    // The shared config is changed before the field is put down, as its view is built from this
    // path.
    const_cast<GameEntityConfig*>(Get<IConfigManager>().Get<GameEntityConfig>("field"))->VisualPath = "Entities/field";
    Put("field");
    Finish();
    // Without a running timer there would be nothing to speed up.
    ASSERT_TRUE(TimerAt(kHere).IsActive);
    Cell can = Get<IEntityMap>().GetClosestEmptyCellIndex(kHere).value();
    Put("boost_can", can);
    Game.Wait(1);

    Player.DragCell(can, kHere);
    Game.Wait(0.6f);
    Player.Tap(Player.Find("Confirm"));
    Game.Wait(2);
    EXPECT_TRUE(TimerAt(kHere).IsFinished);
    EXPECT_EQ(Count("boost_can"), 0);
}

}  // namespace
}  // namespace game

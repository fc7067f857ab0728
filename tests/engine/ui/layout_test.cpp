#include "engine/ui/canvas.h"
#include "engine/ui/layout/grid_layout.h"
#include "engine/ui/layout/stack.h"
#include "engine/ui/widgets/label.h"
#include "ui_fixture.h"

using namespace engine;

namespace {

using LayoutTest = UiTest;

TEST_F(LayoutTest, AnchorsHoldAFrame) {
    const std::pair<std::string, std::string> cases[] = {
        {"", "0 0 1080 1920"},
        {"Size='300 80'", "390 920 300 80"},
        {"Margin='10 20 30 40'", "10 20 1040 1860"},
        {"Anchor='TopLeft' Offset='20 -20' Size='300 80'", "20 1820 300 80"},
        {"Anchor='BottomRight' Margin='20' Size='300 80'", "760 20 300 80"},
        {"Anchor='TopLeft' Pivot='0.5 0.5' Size='300 80'", "-150 1880 300 80"},
        {"Anchor='StretchTop' Margin='40 0' Size='0 120'", "40 1800 1000 120"},
        {"Anchor='0.5 0 1 0.25'", "540 0 540 480"},
        {"Anchor='Left' MinSize='50 60'", "0 930 50 60"},
    };
    for (const auto& [frame, place] : cases) {
        Object& canvas = Show("<Object name='A'><Frame " + frame + "/></Object>");
        EXPECT_EQ(Place("A"), place) << frame;
        canvas.Destroy();
    }
}

TEST_F(LayoutTest, RowSharesItsRoomAndSkipsWhatIsHidden) {
    Show(
        R"(<Object name="Row"> <Frame Anchor="BottomLeft" Size="1000 100"/> <Row Padding="10" Spacing="20" Align="Top"/>
              <Object name="A"><Frame Size="100 40"/></Object>
              <Object name="Hidden" active="false"><Frame Size="300 40"/></Object>
              <Object name="Badge"><Frame Floating="true" Anchor="TopRight" Size="30 30"/></Object>
              <Object name="B"><Frame Grow="1" Size="0 80"/></Object>
              <Object name="C"><Frame Grow="2" Size="0 20"/></Object> </Object>)");
    EXPECT_EQ(Place("A"), "10 50 100 40");
    EXPECT_EQ(Place("B"), "130 10 280 80");
    EXPECT_EQ(Place("C"), "430 70 560 20");
    EXPECT_EQ(Place("Badge"), "970 70 30 30");
    Named("C").MoveToFirst();
    Named("A").Destroy();
    EXPECT_EQ(Place("C"), "10 70 640 20");
    Get<Row>("Row").Spacing = 80;
    EXPECT_EQ(Place("C"), "10 70 600 20");
}

TEST_F(LayoutTest, GridFillsRowAfterRowAndFitsItsContent) {
    Show(R"(<Object name="Grid"> <Frame Anchor="TopLeft"/> <GridLayout Columns="2" Cell="100 50" Spacing="10 20"/>
              <Object name="A"/> <Object name="B"/> <Object name="C"/> </Object>)");
    EXPECT_EQ(Place("Grid"), "0 1800 210 120");
    EXPECT_EQ(Place("B"), "110 1870 100 50");
    EXPECT_EQ(Place("C"), "0 1800 100 50");
    Get<GridLayout>("Grid").CentersLastRow = true;
    EXPECT_EQ(Place("C"), "55 1800 100 50");
    EXPECT_EQ(Place("B"), "110 1870 100 50");
}

TEST_F(LayoutTest, AHiddenWindowKnowsItsSizeInTheCallThatFillsIt) {
    Make(R"(<Object> <Canvas/> <Object name="Panel" active="false" template="ui/window"/> </Object>)",
         {.Hidden = true});
    for (int i = 0; i < 3; ++i) Named("Content").AddChild("Line").Add<Frame>().Size = {100, 200};
    EXPECT_EQ(Get<Frame>("Panel").ActualSize().Y, 70 + 3 * 200 + 2 * 32 + 130);
}

TEST_F(LayoutTest, ALongerTextPushesItsNeighboursByTheEndOfTheFrame) {
    Show(R"(<Object name="Panel"> <Frame Anchor="Top" Size="400 0"/>
              <Object> <Frame Margin="20"/> <Column/>
                <Object name="Text"><Label Text="Short"/></Object> <Object name="Below"><Frame Size="10 10"/></Object>
              </Object> </Object>)");
    Step();
    float line = Get<Frame>("Text").LastArea().Height, below = Named("Below").Position().Y;
    Get<Label>("Text").Text = "A text so long that it has to be broken into three lines";
    Step();
    float height = Get<Frame>("Text").LastArea().Height;
    EXPECT_GT(height, 2.5f * line);
    EXPECT_EQ(Get<Frame>("Text").LastArea().Width, 360);
    EXPECT_EQ(Get<Frame>("Panel").LastArea().Height, height + 50);
    EXPECT_EQ(Named("Below").Position().Y, below - (height - line));
}

TEST_F(LayoutTest, AnObjectStaysWhereCodePutsIt) {
    Show(R"(<Object name="Home"><Frame Anchor="TopLeft" Size="200 200"/>
              <Object name="A"><Frame Anchor="TopLeft" Size="50 50"/></Object></Object>
            <Object name="Away"><Frame/></Object>)");
    Named("A").SetParent(&Named("Away"));
    Named("A").SetPosition({500, 500});
    Step();
    EXPECT_EQ(Place("A"), "475 475 50 50");
    EXPECT_EQ(Get<Frame>("A").Offset, (Vector2{475, -1395}));
    Named("A").SetParent(&Named("Home"));
    Get<Frame>("A").SetAnchoredPosition({});
    EXPECT_EQ(Place("A"), "0 1870 50 50");
}

TEST_F(LayoutTest, ASteadyOrMerelyMovingTreeIsNotMeasured) {
    struct Measured : Graphic {
        int Count = 0;
        float NaturalWidth(float) override { return static_cast<float>(++Count); }
    };
    Show(R"(<Object name="Row"> <Row/> <Object name="A"/> </Object> <Object name="Clock"> <Label/> </Object>)");
    auto& measured = Named("A").Add<Measured>();
    Step();
    ASSERT_GT(std::exchange(measured.Count, 0), 0);
    Get<Frame>("Row").Offset.X = 30;
    Get<Label>("Clock").Text = "12:00";
    Loop.RunFor(0.1f);
    EXPECT_EQ(measured.Count, 0);
    EXPECT_EQ(Named("Row").LocalPosition().X, 30);
}

class TabletLayoutTest : public UiTest {
protected:
    TabletLayoutTest() : UiTest({2160, 1920}) {}
};

TEST_F(TabletLayoutTest, TheScalerBlendsBetweenWidthAndHeight) {
    const std::pair<std::string, float> cases[] = {{"", 1},
                                                   {"<CanvasScaler/>", 2},
                                                   {"<CanvasScaler MatchWidthOrHeight='1'/>", 1},
                                                   {"<CanvasScaler MatchWidthOrHeight='0.5'/>", std::sqrt(2.f)}};
    for (const auto& [scaler, factor] : cases) {
        EXPECT_NEAR(Show(scaler).Get<Frame>()->ActualSize().X, 2160 / factor, 0.01f) << scaler;
    }
}

TEST_F(LayoutTest, CanvasesFollowTheirCameras) {
    Object& rig = Make(R"(<Object> <Camera OrthographicSize="9.6" Layers="Default; UI"/> </Object>)");
    Show(R"(<Object name="Hud"><Frame Anchor="TopRight" Size="100 100"/></Object>)");
    Make(R"(<Object name="Bubble" position="1 2" scale="0.01 0.01 1">
              <Canvas Mode="World"/> <Frame Size="200 100" Pivot="0.5 0"/> </Object>)");
    rig.SetPosition({3, 0});
    Step();
    EXPECT_EQ(Place("Hud"), "980 1820 100 100");
    EXPECT_NEAR(Named("Hud").Position().X, 3 + 4.9f, 1e-3f);
    EXPECT_EQ(Place("Bubble"), "240 1160 200 100");
}

TEST_F(LayoutTest, AnUnknownStyleOrColourIsAFaultOfTheTemplate) {
    EXPECT_THROW(Show("<Object><Label Style='titel'/></Object>"), TemplateError);
    EXPECT_THROW(Show("<Object><Image Look='pannel'/></Object>"), TemplateError);
    EXPECT_THROW(Show("<Object><Image Tint='inck'/></Object>"), TemplateError);
}

}  // namespace

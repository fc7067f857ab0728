/*
 * Checks the curves that UI flights follow and the handler that moves objects along them. The
 * first tests work on bare curves: how they are sampled, and how modifiers fit an authored shape
 * between new ends. The others start a flight on a small canvas, with one helper that both creates
 * the flying objects and notes their arrivals, and then run the loop by fixed times.
 */
#include "engine/ui/canvas.h"
#include "engine/ui/layout/frame.h"
#include "support/engine_fixture.h"
#include "ui/splines/ui_spline_manager.h"

using namespace engine;
using namespace game;

namespace splines_test {

constexpr auto kSame = [](Vector2 point) { return point; };

// The points get zero tangents, so the segments are straight and their lengths can be worked out
// by hand.
BezierCurve Through(std::initializer_list<Vector2> positions) {
    BezierCurve curve{{}};
    for (Vector2 position : positions) curve.Points.push_back({position, {}, {}});
    return curve;
}

TEST(BezierCurves, TheResolutionIsSharedOutAmongTheSegments) {
    SplinePath path = Through({{0, 0}, {3, 0}, {3, 4}}).Compute(20, kSame);
    // Both segments get 9 steps, although one is 3 long and the other 4. A resolution of 1 can't
    // serve two segments and throws.
    EXPECT_EQ(path.SegmentIndices, (std::vector{0, 9, 18}));
    EXPECT_NEAR(path.SegmentLengths[0], 3, 1e-4f);
    EXPECT_NEAR(path.Length, 7, 1e-4f);
    EXPECT_THROW(Through({{0, 0}, {3, 0}, {3, 4}}).Compute(1, kSame), std::out_of_range);
}

TEST(BezierCurves, ModifiersKeepTheShapeAndArchTheMiddle) {
    UISplineSettings settings{.MainCurve = Through({{0, 0}, {1, 1}, {2, 0}})};
    BezierCurve curve = settings.MainCurve.WithEnds({10, 10}, {10, 14});
    SpacePreserverModifier().PreComputePath(curve, 0, settings);
    // The ends were 2 apart along x and are now 4 apart along y, so the shape doubles and turns a
    // quarter to the left. The middle's offset (1, 1) becomes (2, 2), then (-2, 2), and from (10,
    // 10) that gives (8, 12).
    EXPECT_EQ(curve.Points[1].Position, (Vector2{8, 12}));

    ArchedPathPreComputeModifier arch;
    arch.ArcRadius = 1;
    arch.PreComputePath(curve, 1, settings);
    arch.PreComputePath(curve, 0.5f, settings);
    EXPECT_EQ(curve.Points[1].Position, (Vector2{6, 14}));

    // A closed curve has no length by which it could be scaled.
    settings.MainCurve = Through({{0, 0}, {1, 1}, {0, 0}});
    curve = settings.MainCurve.WithEnds({5, 5}, {9, 9});
    SpacePreserverModifier().PreComputePath(curve, 0, settings);
    // The offset (1, 1) is added to the new start as it is, so (5, 5) gives (6, 6).
    EXPECT_EQ(curve.Points[1].Position, (Vector2{6, 6}));
}

class SplineFlights : public EngineTest {
protected:
    // Two flying objects. The second one waits.
    struct Pair : ISplinePreprocessor, ISplinePostprocessor {
        Ref<Object> Canvas;
        std::vector<Vector2> Arrivals;
        int Endings = 0;

        // Both objects share the main curve, but only the first is activated. The second stays at
        // its start until a test activates it.
        Task<SplineObjectHandlers> PreProcess(const UISplineSettings* settings) override {
            SplineObjectHandlers handlers;
            for (int i = 0; i < 2; ++i) {
                auto& object = Canvas->AddChild("Flyer").Add<SplineObject>();
                handlers.push_back(SplineObjectHandler::Create(object, {settings->MainCurve, std::nullopt}));
            }
            handlers[0]->Activate();
            co_return handlers;
        }
        void Execute(SplineObjectHandler& handler, const SplineHandler&) override {
            Arrivals.push_back(handler.Object->Owner().LocalPosition().XY());
        }
        void OnEnded() override { ++Endings; }
    };

    std::shared_ptr<SplineHandler> Start(std::vector<SplineSegment> segments) {
        Object& canvas = Scene.Add("Canvas");
        canvas.Add<Canvas>();
        Manager = canvas.Add<UISplineManager>();
        // Local positions are counted from the canvas centre, so the curve's end (1, 1) lies at
        // Corner and its start (0, 0) at -Corner.
        Corner = Frame::Of(canvas).ActualSize() / 2;
        Settings = {.Segments = std::move(segments), .MainCurve = Through({{0, 0}, {0.5f, 0}, {1, 1}})};
        Processors = std::make_shared<Pair>();
        Processors->Canvas = canvas;
        // The flight gets a pointer to Settings, which is why they are a field of the fixture and
        // not a local.
        return Manager->Use(&Settings, Processors, Processors).Result();
    }

    UISplineSettings Settings;
    Ref<UISplineManager> Manager;
    std::shared_ptr<Pair> Processors;
    Vector2 Corner;
};

TEST_F(SplineFlights, ObjectsArriveByTimeAndOnlyOnceTheyWereStarted) {
    // The second segment takes 0.5 seconds. The first crosses half the canvas width at 1080 units
    // a second, about another 0.5, so the arrival falls between the checks at 0.9 and 1.1.
    auto flight = Start({{.DurationMode = SplineDurationMode::Speed, .Speed = 1080}, {.Duration = 0.5f}});
    Loop.RunFor(0.9f);
    EXPECT_TRUE(Processors->Arrivals.empty());
    Loop.RunFor(0.2f);
    ASSERT_EQ(Processors->Arrivals.size(), 1u);
    EXPECT_LT(Vector2::Distance(Processors->Arrivals[0], Corner), 40);
    // A waiting object has no finish time yet, so asking for the last one throws, while
    // LongestTimeLeft counts its full second.
    EXPECT_THROW(flight->GetLastFinishTime(), std::logic_error);
    EXPECT_NEAR(flight->LongestTimeLeft(), 1, 1e-3f);
    EXPECT_EQ(flight->Objects[1]->Object->Owner().LocalPosition().XY(), -Corner);

    flight->Objects[1]->Activate();
    Loop.RunFor(1.1f);
    EXPECT_EQ(Processors->Arrivals.size(), 2u);
    EXPECT_EQ(Processors->Endings, 1);
    EXPECT_TRUE(Manager->Handlers().empty());
}

TEST_F(SplineFlights, SegmentsThatCannotBeFlownAreDoneAndALostObjectEndsItsFlight) {
    // The first segment lasts no time, and the second has a speed of zero throughout, so it could
    // not progress. Both count as done and the object is at the end almost at once.
    auto flight = Start({{.Duration = 0}, {.Duration = 1, .SpeedCurve = *Curve::Parse("0:0 1:0")}});
    Loop.RunFor(0.05f);
    EXPECT_EQ(Processors->Arrivals, std::vector{Corner});
    // The second object was not activated, yet losing it is enough to end the flight.
    flight->Objects[1]->Object->Owner().Destroy();
    Loop.RunFor(0.05f);
    EXPECT_EQ(Processors->Endings, 1);
}

}  // namespace splines_test

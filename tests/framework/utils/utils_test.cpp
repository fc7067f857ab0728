/*
 * Checks a set of small helpers one by one: rewards, weighted draws, lists, geometry, parsing,
 * dates, assets, injection, waiting, callbacks and reflection. Many cases fix what happens at the
 * edges, where some helpers throw, some log and return an empty or default result, and others do
 * so silently. Log.Take empties the log as it reads, so each check sees what was written since the
 * previous one. Zoomer is the component that the asset, injection and reflection tests share.
 */
#include <cmath>

#include "engine/scene/define_component.h"
#include "framework/application/application_utility.h"
#include "framework/application/auto_inject_component.h"
#include "framework/assets/resources_assets_factory.h"
#include "framework/assets/service_locator.h"
#include "framework/assets/streaming_assets.h"
#include "framework/rewards/reward_entry.h"
#include "framework/utils/callbacks.h"
#include "framework/utils/date_helper.h"
#include "framework/utils/geometry.h"
#include "framework/utils/lists.h"
#include "framework/utils/min_max_map.h"
#include "framework/utils/random_choice.h"
#include "framework/utils/reflection.h"
#include "framework/utils/string_parser.h"
#include "framework/utils/wait_until.h"
#include "support/engine_fixture.h"

namespace game::utils_test {

class Zoomer : public engine::Component {
    float _minZoom = 1;
    // Listing _minZoom here is what makes the field available by name to the reflection test.
    RECORD_FROM(engine::Component, Zoomer, _minZoom)

    void Construct(IAssetsFactory&) { ++Injections; }
    // Counts calls of Construct, to tell a repeated injection from a single one.
    int Injections = 0;
};

}  // namespace game::utils_test

DEFINE_COMPONENT(game::utils_test::Zoomer)

namespace game::utils_test {

using namespace engine;

TEST(RewardEntryTest, BuildersZipWithoutMerging) {
    RecordedLog log;
    std::vector<std::string> ids{"Soft", "Soft"};
    RewardEntries rewards{{"tool_saw", 1}};
    EXPECT_TRUE(IsToolsCollection(rewards));
    RewardEntryUtils::PopulateList(rewards, ids, std::vector{5, 7});
    // The tool entry stays, and the two "Soft" rewards of 5 and 7 remain separate entries.
    ASSERT_EQ(rewards.size(), 3u);
    EXPECT_EQ(rewards[2].ToText(), "Id: Soft; Amount: 7");
    EXPECT_FALSE(IsToolsCollection(rewards));

    // CombineResources ignores surplus amounts and throws when there are too few; CreateList
    // refuses any mismatch with a logged error and an empty list.
    EXPECT_EQ(CombineResources(ids, std::vector{1, 2, 3}).size(), 2u);
    EXPECT_THROW(CombineResources(ids, std::vector{1}), std::out_of_range);
    EXPECT_TRUE(RewardEntryUtils::CreateList(ids, std::vector{1, 2, 3}).empty());
    EXPECT_EQ(log.Take(), "error: Reward counts not equal: rewardIDs=2, rewardAmounts=3\n");
}

TEST(RandomChoiceTest, BothDrawsFollowTheWeights) {
    // A fixed seed makes the draws repeatable, so the tolerances below cannot fail by chance.
    Random::Shared().Seed(1);
    std::vector<WeightedItem> items{{1, "a"}, {0, "b"}, {3, "c"}, {4, "d"}};
    std::array<int, 4> picked{}, indexed{}, any{};
    for (int i = 0; i < 4000; ++i) {
        ++picked.at(PickByWeight(items, &WeightedItem::Weight) - items.data());
        // The last argument lists excluded positions, here the first item.
        ++indexed.at(RandomElementByWeight(items, &WeightedItem::Weight, std::array{0}));
        ++any.at(PickAny(items) - items.data());
    }
    EXPECT_EQ(picked[1] + indexed[0] + indexed[1], 0);
    // The weights add up to 8, so "a" is expected 4000 * 1 / 8 = 500 times and "c" 1500 times.
    // With "a" excluded the sum is 7, which gives "c" about 1714.
    EXPECT_NEAR(picked[0], 500, 80);
    EXPECT_NEAR(picked[2], 1500, 120);
    EXPECT_NEAR(indexed[2], 4000 * 3 / 7, 120);
    for (int count : any) EXPECT_NEAR(count, 1000, 120);
}

TEST(RandomChoiceTest, TheDrawsDifferWhereNothingWeighs) {
    RecordedLog log;
    std::vector<int> none, zeros{0, 0};
    EXPECT_EQ(PickAny(none), nullptr);
    EXPECT_EQ(PickByWeight(zeros, std::identity()), nullptr);
    // The weight function may also take the position; the weights are then 0 and 1, so the second
    // element is certain.
    EXPECT_EQ(PickByWeight(zeros, [](int position, int) { return position; }), &zeros[1]);
    // With all weights zero this returns index 0, but -1 as soon as a position is excluded, so
    // callers must check before indexing.
    EXPECT_EQ(RandomElementByWeight(zeros, std::identity()), 0);
    EXPECT_EQ(RandomElementByWeight(zeros, std::identity(), std::array{0}), -1);
    EXPECT_EQ(log.Take(), "error: No available items to get!\n");
}

TEST(ListsTest, TheEarliestOfEqualKeysWinsAndMovesCountOldPositions) {
    std::vector<int> keys{3, 1, 1, 5, 5}, none;
    EXPECT_EQ(MinBy(keys, std::identity()), &keys[1]);
    EXPECT_EQ(MaxBy(keys, std::identity()), &keys[3]);
    EXPECT_EQ(MaxBy(none, std::identity()), nullptr);
    // The target counts positions before the removal: moving 0 to 2 puts A in front of C, which
    // gives "BACD", and 4 means the end. Moving 1 to 1 or to 2 therefore changes nothing.
    for (auto [from, to, result] :
         {std::tuple{0, 2, "BACD"}, {2, 0, "CABD"}, {0, 4, "BCDA"}, {1, 1, "ABCD"}, {1, 2, "ABCD"}}) {
        std::vector<char> list{'A', 'B', 'C', 'D'};
        MoveElement(list, from, to);
        EXPECT_EQ(std::string(list.begin(), list.end()), result);
    }
}

TEST(GeometryTest, CapsTurnsAndCrosses) {
    // The step is the smaller of distance and cap, times t limited to 1. Over a distance of 10,
    // cap 4 gives 4 * 0.5 = 2, cap 20 gives 5, and t = 2 gives 4. A negative cap moves away from
    // the target.
    for (auto [cap, t, x] : {std::tuple{4.f, .5f, 2.f}, {20, .5f, 5}, {-4, .5f, -2}, {4, 2, 4}}) {
        EXPECT_EQ(LerpDirection({}, {10, 0}, cap, t), Vector3(x, 0));
    }
    // Positive angles turn counterclockwise, in degrees.
    EXPECT_EQ(RotateVector({1, 0}, 90), (Vector2{0, 1}));

    EXPECT_FALSE(FindSegmentsIntersection({0, 0}, {1, 0}, {0, 1}, {1, 1}).AreLinesIntersecting);
    SegmentsIntersection inLine = FindSegmentsIntersection({0, 0}, {2, 0}, {1, 0}, {3, 0});
    // Overlapping segments on one line count as intersecting lines but not as intersecting
    // segments, so callers must not read the latter as "no contact".
    EXPECT_TRUE(inLine.AreLinesIntersecting && !inLine.AreSegmentsIntersecting);
    SegmentsIntersection apart = FindSegmentsIntersection({0, 0}, {1, 0}, {3, 1}, {3, 2}, true);
    EXPECT_FALSE(apart.AreSegmentsIntersecting);
    // The lines meet at (3, 0), outside both segments, so the close points are the segment ends
    // nearest to it.
    EXPECT_EQ(apart.Intersection, (Vector2{3, 0}));
    EXPECT_EQ(apart.ClosePoint1, (Vector2{1, 0}));
    EXPECT_EQ(apart.ClosePoint2, (Vector2{3, 1}));

    std::array<Vector2, 4> square{{{0, 0}, {2, 0}, {2, 2}, {0, 2}}};
    RectangleIntersections crossing = GetRectangleIntersections(square, {1, 1}, {1, 0});
    EXPECT_TRUE(crossing.IsCrossed);
    // Point1 lies ahead in the given direction and Point2 behind, measured from (1, 1).
    EXPECT_NEAR(crossing.Point1.X, 2, 1e-3);
    EXPECT_NEAR(crossing.Point2.X, 0, 1e-3);
    EXPECT_FALSE(GetRectangleIntersections(square, {1, 3}, {1, 0}).IsCrossed);
}

TEST(StringParserTest, ReadsRangesOrSaysWhatIsWrong) {
    RecordedLog log;
    // Each row holds the input, the result as a range, and the result as a value followed by a
    // range. A missing maximum prints as nothing: "2, 5" is 2 to 5 in the first reading, but value
    // 2 with a range open from 5 in the second. A trailing comma counts as another, empty
    // parameter, and 3000000000 exceeds a 32-bit int.
    const char* cases[][3] = {
        {" 7 ", "7..", "error: Incorrect number of parameters\n"},
        {"2, 5", "2..5", "2 5.."},
        {"abc", "error: Cannot parse trigger value - abc\n", "error: Incorrect number of parameters\n"},
        {"2, x", "error: Cannot parse maxRangeValue - x\n", "error: Cannot parse minRangeValue - x\n"},
        {"3000000000,1", "error: Cannot parse minRangeValue - 3000000000\n",
         "error: Cannot parse minRangeValue - 3000000000\n"},
        {"1,2,3", "error: Incorrect number of parameters - 1,2,3\n", "1 2..3"},
        {"1,2,", "error: Incorrect number of parameters - 1,2,\n", "error: Cannot parse maxRangeValue - \n"},
        {"1,2,3,4", "error: Incorrect number of parameters - 1,2,3,4\n", "error: incorrect number of parameters\n"},
    };
    for (auto [text, asRange, asValueAndRange] : cases) {
        auto range = StringParser::ParseToIntRange(text);
        EXPECT_EQ(range ? Format("{0}..{1}", range->Min, range->Max) : log.Take(), asRange);
        auto both = StringParser::ParseToValueAndIntRange(text);
        EXPECT_EQ(both ? Format("{0} {1}..{2}", both->Value, both->Range.Min, both->Range.Max) : log.Take(),
                  asValueAndRange);
    }
}

TEST(SmallRecordsTest, MapsAndDates) {
    // 5 is halfway through 0 to 10 and maps to 100 + 100 * 5 / 10 = 150; inputs outside the range
    // stop at 100 or 200.
    for (auto [value, mapped] : {std::pair{5, 150}, {-1, 100}, {11, 200}, {3, 130}}) {
        EXPECT_EQ((MinMaxMap{100, 200, 0, 10}.MapValue(value)), mapped);
    }
    // An input range of zero width gives the lower output instead of dividing by zero.
    EXPECT_EQ((MinMaxMap{100, 200, 4, 4}.MapValue(4)), 100);
    DateTime evening = DateTime::FromDate(2024, 5, 10, 23, 30);
    // 90061 s is one day plus 1:01:01. The whole day is dropped, and the rest counts from midnight
    // of the given date, not from 23:30.
    EXPECT_EQ(DateHelper::SecondsToDate(90061, evening), DateTime::FromDate(2024, 5, 10, 1, 1, 1));
    EXPECT_THROW(DateHelper::SecondsToDate(-1, evening), std::out_of_range);
}

using FrameworkAssetsTest = EngineTest;

TEST_F(FrameworkAssetsTest, CopiesAtOnceOrLogsAndFails) {
    Content.Write("templates/zoomer.xml", R"(<Object position="1 2"><Zoomer/></Object>)");
    ResourcesAssetsFactory older, assets;
    // The factory constructed last takes over the locator.
    EXPECT_EQ(ServiceLocator::ResourceFactory, &assets);
    Object& parent = Scene.Add("Parent");
    parent.SetPosition({10, 0});
    // The template's position (1, 2) is relative to the parent at (10, 0). The result is available
    // without running a frame.
    EXPECT_EQ(assets.Instantiate<Zoomer>("zoomer", parent).Result()->Owner().Position(), Vector3(11, 2));

    Log.Take();
    EXPECT_EQ(assets.LoadTemplate("nothing").Result(), nullptr);
    // A missing template is a null result for LoadTemplate but a failed task for Instantiate;
    // together they log one line.
    EXPECT_TRUE(assets.Instantiate("nothing", parent).Failure());
    EXPECT_EQ(Log.Take(), "error: Couldn't load nothing\n");
}

TEST_F(FrameworkAssetsTest, ReadsShippedTexts) {
    Content.Write("streaming/start.json", "{}");
    EXPECT_EQ(LoadStreamingTextAsset("start.json").Result(), "{}");
    // A missing text reads as empty and a broken version file as "-1", both without a log line, so
    // callers have to test the value.
    EXPECT_EQ(LoadStreamingTextAsset("missing.json").Result(), "");
    Content.Write("version_info.json", R"({"versionCode":"1234"})");
    EXPECT_EQ(ApplicationUtility::ReadBundleVersion(), "1234");
    Content.Write("version_info.json", "{oops");
    EXPECT_EQ(ApplicationUtility::ReadBundleVersion(), "-1");
    EXPECT_EQ(Log.Take(), "");
}

TEST_F(FrameworkAssetsTest, AnInjectorInjectsOnce) {
    Engine.Project().Bind<ResourcesAssetsFactory>().As<IAssetsFactory>();
    Object& root = Scene.Add("Root");
    auto& zoomer = root.AddChild("Child").Add<Zoomer>();
    // No container is found without naming the project context, and the failed attempt does not
    // reach Construct, as the final count shows.
    EXPECT_THROW(AutoInjectComponent().Inject(root), ContainerError);
    AutoInjectComponent injector;
    injector.Inject(root, ContainerSources::ProjectContext);
    injector.Inject(root, ContainerSources::ProjectContext);
    EXPECT_EQ(zoomer.Injections, 1);
}

TEST_F(FrameworkAssetsTest, WaitingTestsFirstAndThenAtItsOwnPace) {
    EXPECT_TRUE(WaitUntil([] { return true; }, 100).IsFinished());
    int tests = 0;
    // The first test happens at once and the next ones every 500 ms, so two have run by 0.7 s and
    // the third, at 1.0 s, ends the wait before 1.2 s.
    Task<> wait = WaitUntil([&] { return ++tests == 3; }, 500);
    Loop.RunFor(0.7f);
    EXPECT_EQ(tests, 2);
    Loop.RunFor(0.5f);
    EXPECT_TRUE(wait.IsFinished());
}

TEST(CallbacksTest, OnlyTryInvokeKeepsAFailure) {
    RecordedLog log;
    std::function<void(int)> unset, failing = [](int) { throw std::runtime_error("no"); };
    // An unset callback is skipped without an error.
    SafeInvoke(unset, 1);
    EXPECT_THROW(SafeInvoke(failing, 1), std::runtime_error);
    TryInvoke(failing, 1);
    EXPECT_EQ(log.Take(), "exception: std::runtime_error: no\n");
}

TEST_F(FrameworkAssetsTest, FindsFieldsAndBoundClassesByName) {
    auto& zoomer = Scene.Add("Camera").Add<Zoomer>();
    Component& component = zoomer;
    // The field belongs to Zoomer but is found through a reference to its base class.
    ReflectionUtils::SetField(component, "_minZoom", 3.0f);
    EXPECT_EQ(ReflectionUtils::GetField<float>(zoomer, "_minZoom"), 3);
    // The value's type must match exactly; an int is not converted to the float field.
    EXPECT_THROW(ReflectionUtils::SetField(zoomer, "_minZoom", 3), std::invalid_argument);
    // An unknown field gives a default value and a logged error that names the type of the
    // reference, not of the object.
    EXPECT_EQ(ReflectionUtils::GetField<float>(component, "_zoom"), 0);
    EXPECT_EQ(Log.Take(), "error: Not found field _zoom on object of type engine::Component\n");

    Engine.Project().BindInstance(zoomer).As<Component>().Id("near");
    EXPECT_EQ(ResolveWindow<Component>(Engine.Project(), "Zoomer", "near"), &zoomer);
    // Asking for a class that does not yield a Zoomer gives null, while the misspelt name below
    // throws, so callers face two kinds of failure.
    EXPECT_EQ(ResolveWindow<Zoomer>(Engine.Project(), "AudioSource"), nullptr);
    EXPECT_THROW(ResolveWindow<Component>(Engine.Project(), "Zommer"), ContainerError);
}

}  // namespace game::utils_test

/*
 * Checks the road of the tour, a graph built from step configs that name their followers. The
 * tests place the player on a step, move, and compare the status of the whole road as one string,
 * with a letter for each step from a to i. Others ask for the branch taken, the distance along the
 * road and the first step of a stage, and feed it roads that make no sense.
 */
#include <gtest/gtest.h>

#include "liveops/events/tour/pelko_show_graph.h"
#include "save/config/liveops/main_event_configs.h"

using namespace game;

namespace {

// a - b < (c - d | e - f) > g, and in a second stage h - i.
class TourRoadTest : public testing::Test {
protected:
    PelkoShowGraph Build(std::string afterH = "i") {
        // The entry at each place lists the followers of that step, one letter each, so "ce" after
        // "b" is the fork. The follower of "h" can be changed to spoil the road.
        const std::string next[] = {"b", "ce", "d", "g", "f", "g", "h", afterH, ""};
        // The graph is built from pointers to these configs, so the list gets its full size first
        // and must not grow afterwards. A second Build replaces the configs of the first.
        _configs.assign(std::size(next), {});
        std::vector<const PelkoShowStepConfig*> steps;
        for (PelkoShowStepConfig& config : _configs) {
            config.Id = std::string(1, static_cast<char>('a' + steps.size()));
            // The last step has no list at all, rather than an empty one.
            if (!next[steps.size()].empty()) config.NextStepsIds.emplace();
            for (char id : next[steps.size()]) config.NextStepsIds->emplace_back(1, id);
            steps.push_back(&config);
        }
        PelkoShowGraph road = PelkoShowGraph::ConstructGraph(steps);
        road.Get("a").StageFirstStep = road.Get("h").StageFirstStep = true;
        road.Get("g").StageLastStep = road.Get("i").StageLastStep = true;
        return road;
    }

    // One letter for each step: unavailable, available, current (*), done, hidden.
    static std::string Statuses(const PelkoShowGraph& road) {
        std::string text;
        for (const auto& step : road.Steps) text += ".a*dh"[static_cast<int>(step->Status())];
        return text;
    }

    std::vector<PelkoShowStepConfig> _configs;
};

}  // namespace

TEST_F(TourRoadTest, AChoiceHidesTheOtherBranchAlsoAfterALoad) {
    PelkoShowGraph road = Build();
    // With true the followers of the current step are opened; with false, as after the reset
    // below, "h" stays closed behind "g".
    road.InitGraph("b", {}, true);
    EXPECT_EQ(Statuses(road), "d*a.a....");
    for (const char* notNext : {"a", "b", "d", "g"}) EXPECT_FALSE(road.TryMoveTo(notNext).IsSuccess) << notNext;
    // Only a step taken at a fork has to be remembered. "f" is the sole follower of "e", so
    // nothing is added for it.
    EXPECT_TRUE(road.TryMoveTo("e").AddToSelected);
    EXPECT_FALSE(road.TryMoveTo("f").AddToSelected);
    EXPECT_EQ(Statuses(road), "ddhhd*a..");

    const std::vector<std::string> selected{"e"};
    road.Reset();
    EXPECT_EQ(Statuses(road), ".........");
    // The status is worked out anew from the current step and the saved choice: "e" was taken, so
    // "c" and "d" are hidden.
    road.InitGraph("g", selected, false);
    EXPECT_EQ(Statuses(road), "ddhhdd*..");
    EXPECT_EQ(PelkoShowGraph::CalculateStepsCount(road.Get("a"), road.Get("h"), selected), 5);
}

TEST_F(TourRoadTest, BranchesThatAreGoneOrLeadElsewhereGiveWayToOthers) {
    PelkoShowGraph road = Build();
    using Ids = std::vector<std::string>;
    // A choice counts only if it exists and leads to the step. An unknown one gives way to the
    // first branch, and "c" to "e", as it does not reach "f". "b" lies before the fork and needs
    // no branch.
    for (const auto& [step, selected, branches] : {std::tuple<const char*, Ids, Ids>{"g", {"e"}, {"e"}},
                                                   {"g", {"gone"}, {"c"}},
                                                   {"f", {"c"}, {"e"}},
                                                   {"b", {"c"}, {}}})
        EXPECT_EQ(road.BranchesTo(step, selected), branches) << step;
}

TEST_F(TourRoadTest, TheWayToTheNextStageCostsNoFuel) {
    PelkoShowGraph road = Build();
    road.InitGraph("a", {}, true);
    // The way a, b, c, d, g, h, i has six moves, but the one from "g" to "h" is free, which leaves
    // 5. So "g" and "h" both lie at distance 4, and the further one is found.
    EXPECT_EQ(road.Current->DistanceToFinish, 5);
    EXPECT_EQ(road.FindElementOnDistance(3).Id(), "d");
    EXPECT_EQ(road.FindElementOnDistance(4).Id(), "h");
    EXPECT_EQ(PelkoShowGraph::FindStageFirstStep(road.Get("g")).Id(), "a");
}

TEST_F(TourRoadTest, ACircleOrAnUnknownStepIsRejected) {
    // Here "h" also leads back to "b", which closes a circle. The next road names a step that does
    // not exist.
    EXPECT_THROW(Build("ib"), std::invalid_argument);
    EXPECT_THROW(Build("x"), std::out_of_range);
}

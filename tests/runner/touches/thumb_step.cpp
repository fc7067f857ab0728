/*
 * Measures how often an inexact thumb gets what it meant, and prints a row of counts for each
 * intention. Calm gestures show the outcome that a case means; then thumbs with different seeds
 * play it in child processes, and each outcome that differs is sorted by Differences and counted
 * in a Tally. One step only prints the table, the other also requires that all or none of the
 * tries were as meant.
 */
#include <cstdio>
#include <fstream>
#include <list>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "runner/scenario.h"
#include "runner/touches/intentions.h"
#include "runner/touches/outcome.h"
#include "runner/touches/tally.h"

using namespace engine;

namespace {

constexpr size_t kMostCases = 8;

// A stroke from 100 200 to 103 200 that takes 0.1 seconds after a pause of 0.5 gives "+0.50 100
// 200 by 3 0 in 0.10".
std::string Told(const Strokes& strokes) {
    std::string told;
    for (const Stroke& stroke : strokes) {
        const Vector2 way = stroke.To - stroke.From;
        told += Format("\t+{0:F2} {1:F0} {2:F0} by {3:F0} {4:F0} in {5:F2}", stroke.Pause, stroke.From.X, stroke.From.Y,
                       way.X, way.Y, stroke.Seconds);
    }
    return told;
}

// Each try has another thumb, but the next run has the same ones.
Thumb NextThumb(Scenario& scenario, const Case& each, int number) {
    const GameRunOptions& game = scenario.Run.Options();
    // The value of std::hash depends on the standard library, so another one may give other
    // thumbs.
    return Thumb(std::hash<std::string>()(Format("{0} {1} {2} {3}", each.Name, number, game.Now, game.Seed)));
}

void Count(const std::vector<Difference>& differences, const Case& each, const std::string& way, Tally& tally) {
    // Without wants, the try counts once, as a whole. Otherwise each want counts as a try and
    // other differences are left out: with two wants of which one is lost, Tries rises by two and
    // Meant by one.
    if (each.Wants.empty()) return tally.Count(differences, each.Name, way);
    for (const std::string& want : each.Wants) {
        const auto lost = std::ranges::find(differences, want, &Difference::Name);
        tally.Count(lost == differences.end() ? std::vector<Difference>() : std::vector{*lost}, each.Name, way);
    }
}

// See Differences.
std::vector<Outcome> OutcomesOfLess(Scenario& scenario, const Case& each, const Outcome& untouched) {
    Strokes lessOne = Calm(each.Does);
    // Needs a case with at least one gesture.
    lessOne.pop_back();
    // The later read allows 1.5 more seconds for each gesture, so with two gestures it comes after
    // 6 seconds instead of 3. What changes by itself in that time is then not blamed on the thumb.
    OutcomeOf later(scenario, {}, 3 + 1.5f * static_cast<float>(each.Does.size())), unfinished(scenario, lessOne);
    return {untouched, later.Get(), unfinished.Get()};
}

// Each thumb tries it in a child process. Returns false if the case has no effect in this game.
bool Measure(Scenario& scenario, const Case& each, int thumbs, Tally& tally) {
    OutcomeOf calm(scenario, Calm(each.Means.empty() ? each.Does : each.Means)), none(scenario, {});
    const Outcome meant = calm.Get(), untouched = none.Get();
    if (meant == untouched) return false;
    std::vector<Strokes> ways;
    // A list leaves its entries where they were built, and each of them owns a running child. All
    // tries are started before the first is read, so they run side by side.
    std::list<OutcomeOf> tries;
    for (int i = 0; i < thumbs * each.Times; ++i) {
        ways.push_back(NextThumb(scenario, each, i).Play(each.Does));
        tries.emplace_back(scenario, ways.back());
    }
    std::vector<Outcome> before;
    for (const Strokes& way : ways) {
        const Outcome came = tries.front().Get();
        tries.pop_front();
        // These outcomes take two more children, so they are fetched only when a try first
        // differs, and then serve the remaining ones.
        if (came != meant && before.empty()) before = OutcomesOfLess(scenario, each, untouched);
        Count(came == meant ? std::vector<Difference>() : Differences(came, meant, before), each, Told(way), tally);
    }
    return true;
}

// Runs in a child process, too, so that each row is the same with and without the rows before it.
Tally Measure(Scenario& scenario, const Intention& intention, int thumbs) {
    WhatIf measured(scenario.Run, [&] {
        Tally tally;
        size_t cases = 0;
        intention.Find(scenario, [&](const Case& next) {
            // A case without effect adds nothing here, so it doesn't use up one of the eight.
            cases += Measure(scenario, next, thumbs, tally);
            return cases < kMostCases;
        });
        return tally.ToJson();
    });
    return Tally::Of(measured.Answer());
}

// Prints a row for each intention whose name has these words.
Tally MeasureAll(Scenario& scenario, int thumbs, const std::string& words) {
    std::ofstream faults(scenario.OutputFile("thumb.txt"));
    Tally::PrintHead();
    Tally all;
    for (const auto& [total, intentions] : AllIntentions()) {
        Tally group;
        for (const Intention& intention : intentions) {
            if (!Contains(intention.Name, words)) continue;
            const Tally tally = Measure(scenario, intention, thumbs);
            tally.Print(intention.Name);
            faults << "== " << intention.Name << '\n' << tally.Faults << std::flush;
            group.Add(tally);
        }
        // A group without a name or without tries prints no row, but still goes into the sum.
        if (!total.empty() && group.Tries > 0) group.Print(total);
        all.Add(group);
    }
    return all;
}

}  // namespace

STEP("thumb") {
    const int thumbs = step.Integer();
    MeasureAll(scenario, thumbs, step.IsOver() ? "" : step.Word());
}

STEP("expect thumb") {
    const int thumbs = step.Integer();
    const Tally tally = MeasureAll(scenario, thumbs, step.Word());
    step.Expect("meant");
    const bool isAll = step.Take("all");
    if (!isAll) step.Expect("none");
    // Without this, zero of zero tries would pass for "all" as well as for "none".
    Require(tally.Tries > 0, "there is nothing here to try it on");
    Require(tally.Meant == (isAll ? tally.Tries : 0), Format("{0} of {1} were as meant", tally.Meant, tally.Tries));
}

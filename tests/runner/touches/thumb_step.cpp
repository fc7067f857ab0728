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

std::string Told(const Strokes& strokes) {
    std::string told;
    for (const Stroke& stroke : strokes) {
        const Vector2 way = stroke.To - stroke.From;
        told += Format("\t+{0:F2} {1:F0} {2:F0} by {3:F0} {4:F0} in {5:F2}", stroke.Pause, stroke.From.X, stroke.From.Y,
                       way.X, way.Y, stroke.Seconds);
    }
    return told;
}

// Another one for each try, and the same ones again in the next run.
Thumb NextThumb(Scenario& scenario, const Case& each, int number) {
    const GameRunOptions& game = scenario.Run.Options();
    return Thumb(std::hash<std::string>()(Format("{0} {1} {2} {3}", each.Name, number, game.Now, game.Seed)));
}

void Count(const std::vector<Difference>& differences, const Case& each, const std::string& way, Tally& tally) {
    if (each.Wants.empty()) return tally.Count(differences, each.Name, way);
    for (const std::string& want : each.Wants) {
        const auto lost = std::ranges::find(differences, want, &Difference::Name);
        tally.Count(lost == differences.end() ? std::vector<Difference>() : std::vector{*lost}, each.Name, way);
    }
}

// So many thumbs try it, each in a game of its own. False if it has no effect that could be missed.
bool Measure(Scenario& scenario, const Case& each, int thumbs, Tally& tally) {
    Strokes lessOne = Calm(each.Does);
    lessOne.pop_back();
    OutcomeOf calm(scenario, Calm(each.Means.empty() ? each.Does : each.Means)), untouched(scenario, {}),
        later(scenario, {}, 3 + 1.5f * static_cast<float>(each.Does.size())), unfinished(scenario, lessOne);
    const std::vector<Outcome> before{untouched.Get(), later.Get(), unfinished.Get()};
    const Outcome meant = calm.Get();
    if (meant == before[0]) return false;
    std::vector<Strokes> ways;
    std::list<OutcomeOf> tries;
    for (int i = 0; i < thumbs * each.Times; ++i) {
        ways.push_back(NextThumb(scenario, each, i).Play(each.Does));
        tries.emplace_back(scenario, ways.back());
    }
    for (const Strokes& way : ways) {
        Count(Differences(tries.front().Get(), meant, before), each, Told(way), tally);
        tries.pop_front();
    }
    return true;
}

// In a game of its own, too, so that it finds the same whatever was played before.
Tally Measure(Scenario& scenario, const Intention& intention, int thumbs) {
    WhatIf measured(scenario.Run, [&] {
        Tally tally;
        size_t cases = 0;
        intention.Find(scenario, [&](const Case& next) {
            cases += Measure(scenario, next, thumbs, tally);
            return cases < kMostCases;
        });
        return tally.ToJson();
    });
    return Tally::Of(measured.Answer());
}

}  // namespace

STEP("thumb") {
    const int thumbs = step.Integer();
    const std::string words = step.IsOver() ? "" : step.Word();
    std::ofstream faults(scenario.OutputFile("thumb.txt"));
    Tally::PrintHead();
    for (const auto& [total, intentions] : AllIntentions()) {
        Tally all;
        for (const Intention& intention : intentions) {
            if (!Contains(intention.Name, words)) continue;
            const Tally tally = Measure(scenario, intention, thumbs);
            tally.Print(intention.Name);
            faults << "== " << intention.Name << '\n' << tally.Faults << std::flush;
            all.Add(tally);
        }
        if (!total.empty() && all.Tries > 0) all.Print(total);
    }
}

#include "runner/scenario.h"

#include <algorithm>

#include "engine/device/device.h"
#include "engine/input/input.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "support/game/game_state_json.h"
#include "ui/sequence/announcements.h"
#include "ui/sequence/i_game_sequence_service.h"

using namespace engine;

namespace {

bool TakeWords(Step& step, std::string_view words) {
    return std::ranges::all_of(Split(words, ' '), [&step](const std::string& word) { return step.Take(word); });
}

const StepKind& KindOf(const Step& step) {
    const StepKind* best = nullptr;
    for (const StepKind& kind : Registered<StepKind>()) {
        Step tried = step;
        if (TakeWords(tried, kind.Words) && (!best || kind.Words.size() > best->Words.size())) best = &kind;
    }
    if (!best) throw std::runtime_error(Format("there is no step \"{0}\" here", Step(step).Word()));
    return *best;
}

}  // namespace

void Require(bool holds, const std::string& otherwise) {
    if (!holds) throw std::runtime_error(otherwise);
}

void Scenario::Play(std::string_view line) {
    Step step(line);
    if (step.IsOver()) return;
    const StepKind& kind = KindOf(step);
    TakeWords(step, kind.Words);
    kind.Play(*this, step);
    step.ExpectEnd();
    if (Device::Current().CurrentWish() == Device::Wish::Restart) Restart({});  // the game has asked for it
    CheckErrors();
}

void Scenario::CheckErrors() {
    for (const std::string& error : std::exchange(Run.Errors, {})) {
        auto allows = [&error](const std::string& text) { return Contains(error, text); };
        Require(std::ranges::any_of(AllowedErrors, allows), "the game has logged an error: " + error);
    }
}

Vector2 Scenario::Point(Step& step) {
    if (step.Take("cell")) return Hands.Reach(step.Cell());
    if (step.IsQuotedNext()) return Hands.Reach(step.Word());
    if (step.Take("reward")) {
        Json object = StateAt(Run, "rewardObjects." + step.Word());
        return Hands.Reach(Vector3(object.At("x").AsDouble(), object.At("y").AsDouble()));
    }
    // Coordinates as in a picture of the reference screen, from the upper left.
    float x = step.Number() / 1080, y = 1 - step.Number() / 1920;
    Vector2Int screen = Input::Current().ScreenSize();
    return {x * screen.X, y * screen.Y};
}

std::filesystem::path Scenario::OutputFile(Step& step) const { return OutputFile(step.Word()); }

std::filesystem::path Scenario::OutputFile(std::string_view name) const {
    std::filesystem::path file = _output / name;
    std::filesystem::create_directories(file.parent_path());
    return file;
}

bool Scenario::MakeMoves() {
    constexpr int kMoves = 5;
    if (Run.Get<game::IGameSequenceService>().Announcements().IsEmpty()) return false;
    for (int i = 0; i < kMoves; ++i) Run.Get<game::IEventRouter>().Trigger<game::MoveEvent>({});
    return true;
}

void Scenario::Restart(TimeSpan away) {
    Run.Quit();
    Run.Clock.Move(away);
    Told.BeginNewRun();
    Run.Restart();
    Help.BeginVisit(Run);
}

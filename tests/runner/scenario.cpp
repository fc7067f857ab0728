#include "runner/scenario.h"

#include <algorithm>
#include <cstdio>

#include "engine/files/files.h"
#include "engine/graphics/camera.h"
#include "engine/graphics/graphics.h"
#include "engine/input/input.h"
#include "engine/render/bitmap.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "runner/step.h"
#include "support/game/board_stage.h"
#include "support/game/casual_player.h"
#include "support/game/map_stage.h"
#include "ui/localization/i_localization_manager.h"

using namespace engine;

namespace {

void Require(bool holds, const std::string& otherwise) {
    if (!holds) throw std::runtime_error(otherwise);
}

// "areas.1.unlocked", "entities.size". What an object lacks counts as 0.
Json ValueAt(Json value, std::string_view path) {
    bool isOutermost = true;
    for (const std::string& name : Split(path, '.')) {
        if (value.IsList() && name == "size") return value.AsList().size();
        if (value.IsList()) {
            size_t index = ParseNumber<size_t>(name).value_or(SIZE_MAX);
            Require(index < value.AsList().size(), Format("{0} has no element {1}", path, name));
            value = Json(value.AsList()[index]);
        } else {
            const Json* member = value.Find(name);
            Require(member || (value.IsObject() && !isOutermost), Format("the state has no {0}", path));
            value = member ? Json(*member) : Json(0);
        }
        isOutermost = false;
    }
    return value;
}

// What a restart must keep.
Json Lasting(Json state) {
    for (const char* passing : {"events", "count"}) state.AsObject().Remove(passing);
    std::ranges::sort(state["entities"].AsList(), {},
                      [](const Json& entity) { return entity.At("index").AsInteger(); });
    return state;
}

int FingerOf(Step& step) { return step.Take("second") ? 1 : 0; }

}  // namespace

void Scenario::Play(std::string_view line) {
    static constexpr std::pair<std::string_view, void (Scenario::*)(Step&)> kSteps[] = {
        {"wait", &Scenario::Wait},       {"play", &Scenario::PlayCasually},
        {"tap", &Scenario::Tap},         {"drag", &Scenario::Drag},
        {"carry", &Scenario::Carry},     {"down", &Scenario::Down},
        {"move", &Scenario::Move},       {"up", &Scenario::Up},
        {"pinch", &Scenario::Pinch},     {"wheel", &Scenario::Wheel},
        {"look", &Scenario::Look},       {"clock", &Scenario::Clock},
        {"restart", &Scenario::Restart}, {"language", &Scenario::Language},
        {"shot", &Scenario::Shot},       {"state", &Scenario::State},
        {"log", &Scenario::Log},         {"allow", &Scenario::Allow},
        {"put", &Scenario::Put},         {"clear", &Scenario::Clear},
        {"set", &Scenario::Set},         {"unlock", &Scenario::Unlock},
        {"map", &Scenario::Map},         {"remember", &Scenario::Remember},
        {"skip", &Scenario::Skip},       {"expect", &Scenario::Expect}};

    Step step(line);
    if (step.IsOver()) return;
    std::string name = step.Word();
    auto known = std::ranges::find_if(kSteps, [&name](const auto& entry) { return entry.first == name; });
    Require(known != std::end(kSteps), Format("there is no step \"{0}\"", name));
    (this->*known->second)(step);
    step.ExpectEnd();
    CheckErrors();
}

void Scenario::CheckErrors() {
    for (const std::string& error : std::exchange(_run.Errors, {})) {
        auto allows = [&error](const std::string& text) { return Contains(error, text); };
        Require(std::ranges::any_of(_allowedErrors, allows), "the game has logged an error: " + error);
    }
}

Vector2 Scenario::Point(Step& step) {
    if (step.Take("cell")) return _player.Reach(step.Cell());
    if (step.IsQuotedNext()) return _player.Find(step.Word());
    if (step.Take("reward")) {
        Json object = ValueAt(StateOf(_run), "rewardObjects." + step.Word());
        return _player.Reach(Vector3(object.At("x").AsDouble(), object.At("y").AsDouble()));
    }
    // As on a picture of the reference screen: from the upper left.
    float x = step.Number() / 1080, y = 1 - step.Number() / 1920;
    Vector2Int screen = Input::Current().ScreenSize();
    return {x * screen.X, y * screen.Y};
}

std::filesystem::path Scenario::OutputFile(Step& step) const {
    std::filesystem::create_directories(_output);
    return _output / step.Word();
}

void Scenario::Wait(Step& step) { _run.Wait(step.Number()); }

void Scenario::PlayCasually(Step& step) {
    float seconds = static_cast<float>(step.Duration().TotalSeconds());
    std::function<bool()> isDone;
    if (step.Take("until")) {
        isDone = [this, path = step.Word(), goal = step.Word()] {
            return ValueAt(StateOf(_run), path).ToText() == goal;
        };
    }
    CasualPlayer player(_run, _player);
    player.Play(seconds, isDone);
    std::puts(Format("{0} moves, {1} of them in vain; longest wait {2:F0} s; level {3}", player.Moves, player.Misses,
                     player.LongestWait, StateOf(_run).At("level"))
                  .c_str());
    Require(!isDone || isDone(), "the time is over before that");
}

void Scenario::Tap(Step& step) { _player.Tap(step.Take("cell") ? _player.AimAt(step.Cell()) : Point(step)); }

void Scenario::Drag(Step& step) {
    Carry(step);
    _player.Up();
}

void Scenario::Carry(Step& step) {
    if (!step.Take("cell")) {
        _player.Down(Point(step));
        step.Expect("to");
        return _player.MoveTo(Point(step));
    }
    Vector2Int from = step.Cell();
    step.Expect("to");
    if (step.Take("cell")) return _player.Carry(from, step.Cell());
    _player.Down(_player.AimAt(from));
    _player.MoveTo(Point(step));
}

void Scenario::Down(Step& step) {
    int finger = FingerOf(step);
    _player.Down(Point(step), finger);
}

void Scenario::Move(Step& step) {
    int finger = FingerOf(step);
    _player.MoveTo(Point(step), finger);
}

void Scenario::Up(Step& step) { _player.Up(FingerOf(step)); }

void Scenario::Pinch(Step& step) { _player.Pinch(step.Number()); }

void Scenario::Wheel(Step& step) {
    Vector2Int screen = Input::Current().ScreenSize();
    Input::Current().Feed.MouseMove({screen.X / 2.0f, screen.Y / 2.0f});
    Input::Current().Feed.Wheel({0, step.Number()});
    _run.Frames(2);
}

void Scenario::Look(Step& step) {
    step.Expect("cell");
    _player.LookAt(step.Cell());
}

void Scenario::Clock(Step& step) {
    _run.Clock.Move(step.Duration());
    _run.Frames(2);
}

void Scenario::Restart(Step& step) {
    _run.Quit();
    if (step.Take("after")) _run.Clock.Move(step.Duration());
    _transcript.BeginNewRun();
    _run.Restart();
}

void Scenario::Language(Step& step) { _run.Get<game::ILocalizationManager>().SetLocale(step.Word()); }

void Scenario::Shot(Step& step) { Graphics::Current().Capture().WritePng(OutputFile(step)); }

void Scenario::State(Step& step) { ReplaceFile(OutputFile(step), StateOf(_run).ToText() + "\n"); }

void Scenario::Log(Step& step) { Require(_run.HasLogged(step.Word()), "the log hasn't had that text"); }

void Scenario::Allow(Step& step) { _allowedErrors.push_back(step.Word()); }

void Scenario::Put(Step& step) {
    std::string id = step.Word();
    do PutEntity(_run, step.Cell(), id);
    while (!step.IsOver());
}

void Scenario::Clear(Step& step) {
    if (step.IsOver()) return ClearBoard(_run);
    while (!step.IsOver()) RemoveEntity(_run, step.Cell());
    _run.Frames(1);
}

void Scenario::Set(Step& step) {
    std::string currency = step.Word();
    SetCurrency(_run, currency, step.Integer());
}

void Scenario::Unlock(Step& step) {
    for (const std::string& event : UnlockArea(_run, step.Integer())) std::puts(event.c_str());
    _run.Frames(1);
}

void Scenario::Map(Step&) { std::puts(Join(MapRowsOf(_run), "\n").c_str()); }

void Scenario::Remember(Step&) { _remembered = Lasting(StateOf(_run)); }

void Scenario::Skip(Step&) { _transcript.Skip(); }

void Scenario::Expect(Step& step) {
    bool isWanted = !step.Take("no");
    if (step.Take("text"))
        return Require(_player.Reads(step.Word()) == isWanted, isWanted ? "no label shows it" : "a label shows it");
    if (step.Take("object"))
        return Require(_player.Sees(step.Word()) == isWanted, isWanted ? "it isn't shown" : "it is shown");
    Require(isWanted, "\"no\" goes with text and object");
    if (step.Take("event")) {
        std::string name = step.Word(), parameters = step.Word();
        std::vector<std::string> sent = EventsOf(_run, name);
        auto fits = [&parameters](const std::string& event) { return Contains(event, parameters); };
        Require(std::ranges::any_of(sent, fits), "those that were sent: " + Join(sent, "\n"));
    } else if (step.Take("sent")) {
        std::string next = _transcript.TakeEvent();
        if (next != Join(step.Rest(), " "))
            throw std::runtime_error(Format("there came\n{0}\n{1}", next, _transcript.TakeEvents()));
    } else if (step.Take("heard")) {
        std::string sounds = _transcript.TakeSounds();
        Require(sounds == Join(step.Rest(), " "), "there came " + sounds);
    } else if (step.Take("same")) {
        Json now = Lasting(StateOf(_run));
        for (const auto& [name, before] : _remembered.AsObject()) {
            Require(now.At(name) == before, Format("{0} was\n{1}\nand is\n{2}", name, before, now.At(name)));
        }
    } else if (step.Take("at")) {
        std::string found = EntityIdAt(_run, step.Cell());
        Require(found == step.Word(), "there stands " + found);
    } else {
        ExpectValue(step);
    }
}

void Scenario::ExpectValue(Step& step) {
    Json found = ValueAt(StateOf(_run), step.Word());
    bool holds = step.Take(">=")   ? found.AsDouble() >= step.Number()
                 : step.Take("<=") ? found.AsDouble() <= step.Number()
                                   : (found.IsText() ? found.AsText() : found.ToText()) == step.Word();
    Require(holds, "it is " + found.ToText());
}

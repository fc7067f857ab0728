/*
 * Watches the running game once a frame and keeps two tallies: how often and how long each
 * sentence was shown, and what moved or opened while the player was between two touches. Each
 * frame, the current sentence is compared with the last one, then new flights, hands and windows
 * are gathered, then the touch is read, which settles what was gathered. The tallies grow over all
 * visits; BeginVisit clears what belongs to a single one.
 */
#include "runner/help_watch.h"

#include <algorithm>
#include <optional>
#include <utility>

#include "engine/input/input.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "startup/scene_names.h"
#include "support/game/game_run.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/running/tutorial_service.h"
#include "ui/dialogues/dialogue_popup_view_model.h"
#include "ui/dialogues/small_dialogue_view_model.h"
#include "ui/effects/animated_text.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/localization/localization_manager.h"
#include "ui/windows/ui_window_base.h"
#include "ui/windows/ui_window_manager.h"

using namespace engine;
using namespace game;

namespace {

constexpr double kAnswer = 0.5;     // anything that comes this soon after a touch counts as its result
constexpr double kPlayingOn = 2.5;  // if the next touch comes this soon, the player goes on playing

double Now() { return FrameLoop::Current().Clock().Time; }

std::string InWords(std::string_view speaker, const std::string& text) {
    return Format("{0}: \"{1}\"", speaker, LocalizationManager::Instance().Converter().GetString(text));
}

// The sentence with its speaker. An empty text while nobody speaks. Nothing while a window hides the speech, since it
// isn't over.
std::optional<std::string> SentenceNow(const Object& windows) {
    if (const auto* dialogue = windows.GetBelow<DialoguePopupViewModel>())
        return InWords("dialogue", dialogue->IsLeftCharacterSpeaking ? dialogue->LeftText : dialogue->RightText);
    const auto* speech = windows.GetBelow<SmallDialogueViewModel>();
    if (!speech) return "";
    if (!speech->Owner().GetBelow<AnimatedText>()) return std::nullopt;
    return InWords(speech->Source, speech->Text);
}

}  // namespace

void HelpWatch::BeginVisit(GameRun& run) {
    for (auto& [text, sentence] : _sentences) sentence.TimesInVisit = 0;
    ++_visits;
    _sentence.clear();
    _news.clear();
    _lastTouch = 0;
    // The callback keeps pointers to this object and to the run, so both must live as long as the
    // frame loop calls it.
    FrameLoop::Current().On(Phase::Cleanup, [this, &run] { Look(run); });
}

void HelpWatch::Look(GameRun& run) {
    if (!Scenes::Current().Find(kGameScene) || Scenes::Current().Find(kBootScene)) return;
    _played += FrameLoop::Current().Clock().Delta;
    // Without a value, the last sentence stays remembered, so speech that reappears from behind a
    // window isn't counted twice.
    if (const auto sentence = SentenceNow(run.Get<UiWindowManager>().Owner())) Hear(*sentence);
    LookForNews(run);
    LookForTouch();
}

void HelpWatch::Hear(const std::string& sentence) {
    // An empty sentence is remembered too, so the same words after a silence count as a second
    // time.
    const bool isNew = std::exchange(_sentence, sentence) != sentence;
    if (sentence.empty()) return;
    Sentence& heard = _sentences[sentence];
    heard.Seconds += FrameLoop::Current().Clock().Delta;
    if (!isNew) return;
    ++heard.Times;
    // Heard twice in the first visit and three times in the next, a sentence has Times 5 and
    // MostInVisit 3.
    heard.MostInVisit = std::max(heard.MostInVisit, ++heard.TimesInVisit);
}

void HelpWatch::LookForNews(GameRun& run) {
    const auto& helper = run.Get<TutorialHelper>();
    const auto& layers = run.Get<UILayerService>();
    const bool isFlying = !run.Get<CameraRoot>().FocusController->ReachedFocusTarget();
    const size_t hands = helper.SpawnedUIMarkers.size() + helper.SpawnedWorldMarkers.size();
    const TutorialInfo* lesson = run.Get<TutorialService>().MainTutorial();
    const std::string whose = lesson ? " of " + lesson->ID : "";
    std::vector<std::string> news;
    // Each exchange stores the new state in every frame, so only a rise is news: from one hand to
    // two, but not back.
    if (!std::exchange(_isFlying, isFlying) && isFlying) news.push_back("a flight" + whose);
    if (std::exchange(_hands, hands) < hands) news.push_back("a hand" + whose);
    if (std::exchange(_windows, layers.OpenWindows()) < layers.OpenWindows())
        news.push_back("the window " + layers.TopWindow()->Owner().Name);
    const double pause = Now() - _lastTouch;
    // News 0.3 s after the last touch is taken for its result and dropped, news after 1 s is kept,
    // and after 3 s the player is held to have paused.
    if (pause > kAnswer && pause < kPlayingOn) _news.insert(_news.end(), news.begin(), news.end());
}

void HelpWatch::LookForTouch() {
    const bool isTouching = Input::Current().TouchCount() > 0;
    if (isTouching && !_isTouching) {
        ++_touches;
        // A touch that comes too late adds 0, which may still make an entry; ToText leaves such
        // entries out.
        for (const std::string& name : std::exchange(_news, {})) _between[name] += Now() - _lastTouch < kPlayingOn;
    }
    _isTouching = isTouching;
    // While a finger stays down this moves along, so pauses are measured from its lifting.
    if (isTouching) _lastTouch = Now();
}

std::string HelpWatch::ToText() const {
    std::vector<std::pair<std::string, Sentence>> byTimes(_sentences.begin(), _sentences.end());
    std::ranges::stable_sort(byTimes, std::greater(), [](const auto& heard) { return heard.second.Times; });
    std::string text = Format("{0:F0} min of play in {1} visits, with {2} touches\n", _played / 60, _visits, _touches);
    for (const auto& [words, heard] : byTimes)
        text += Format("   {0} times, {1:F0} s, {2} in a visit: {3}\n", heard.Times, heard.Seconds, heard.MostInVisit,
                       words);
    for (const auto& [name, times] : _between) {
        if (times > 0) text += Format("   {0} times between two touches: {1}\n", times, name);
    }
    return text;
}

std::string HelpWatch::HeardMoreThan(int times) const {
    std::string above;
    for (const auto& [words, heard] : _sentences) {
        if (heard.MostInVisit > times) above += Format("\n{0} times {1}", heard.MostInVisit, words);
    }
    return above;
}

/*
 * Plays a controller's states layer by layer and turns elapsed time into poses, transitions and
 * callbacks. A step goes from Step through Update to UpdateLayer, which enters the entry state if
 * needed, tries a transition, advances the time and, at a clip's end, tries once more. Run holds
 * the parameter values and layers for one controller; Running makes it on first use and replaces
 * it when the controller changes. Callbacks may change the state or the controller or destroy the
 * animator, so Serial, _run and IsAlive are checked after them.
 */
#include "engine/animation/animator.h"

#include <algorithm>
#include <cmath>
#include <optional>

#include "engine/animation/animated_pose.h"
#include "engine/animation/animator_data.h"
#include "engine/loop/frame_loop.h"
#include "engine/math/interpolate.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"

DEFINE_COMPONENT(engine::Animator)
DEFINE_COMPONENT(engine::SimpleClip)

namespace engine {
namespace {

// The sum of frame times has small errors, which must not delay the end of a clip by a frame.
constexpr float kClipTolerance = 1e-5f;

bool Holds(const AnimatorTransition::Condition& condition, float value) {
    using enum AnimatorTransition::Condition::Test;
    switch (condition.Is) {
        case Equal: return value == condition.Value;
        case Unequal: return value != condition.Value;
        case Less: return value < condition.Value;
        default: return value > condition.Value;
    }
}

}  // namespace

// A layer and the state that it is in.
struct Animator::LayerRun {
    const AnimatorState* State = nullptr;
    AnimatedPose Pose;
    bool HasEntered = false;
    bool IsAtEnd = false;  // for a loop, only during this step
    float Time = 0;
    int Round = 0;
    // Clip time up to which events have gone out. At -1, an event at time 0 is still to come.
    float EventsSentTo = -1;
    float Fade = 0;
    float Faded = 0;
    // Counts the changes of state. A step ends when one of its callbacks has changed the state.
    uint32_t Serial = 0;

    void ShowPose() { Pose.Show(Time, Faded < Fade ? Faded / Fade : 1); }
    bool IsMoving() const { return !IsAtEnd || Faded < Fade; }

    // The new Serial stops an Advance or Enter that is still running further up the call stack.
    // The next Update then enters the entry state anew.
    void Reset(const AnimatorState& entry) {
        ++Serial;
        State = &entry;
        Round = 0;
        Time = 0;
        HasEntered = false;
        Pose.Release();
    }
};

struct Animator::Run {
    ControllerRef Source;
    // The value of a trigger that is set is its number in the order of setting.
    std::vector<float> Values;
    float LastTrigger = 0;
    // Reset leaves these in place, so they outlast Rebind and hiding and go only with the Run.
    std::vector<std::pair<const AnimatorState*, ClipEvent>> EndEvents;
    std::vector<LayerRun> Layers;

    const AnimatorData& Data() const { return *Source.Get(); }
    bool IsTrigger(int parameter) const { return Data().Parameters[parameter].Kind == ParameterKind::Trigger; }

    void Reset() {
        Values.clear();
        for (const AnimatorParameter& parameter : Data().Parameters) Values.push_back(parameter.Default);
        LastTrigger = 0;
        // After the first call the size stays the same, so a Rebind from a callback leaves
        // references to the layers valid.
        Layers.resize(Data().EntryStates.size());
        for (size_t i = 0; i < Layers.size(); ++i) Layers[i].Reset(Data().States[Data().EntryStates[i]]);
    }

    // Empty while the transition isn't possible. Otherwise the number of its trigger, or 0 without one.
    std::optional<float> OpenSince(const AnimatorTransition& transition, const LayerRun& layer) const {
        if (transition.WaitsForEnd && !layer.IsAtEnd) return std::nullopt;
        float since = 0;
        for (const auto& condition : transition.Conditions) {
            if (!Holds(condition, Values[condition.Parameter])) return std::nullopt;
            // The last trigger to be set decides when the transition became possible: triggers
            // numbered 2 and 5 give 5.
            if (IsTrigger(condition.Parameter)) since = std::max(since, Values[condition.Parameter]);
        }
        return since;
    }

    // Triggers take effect in the order in which they were set, and before the state's own transitions.
    const AnimatorTransition* NextTransition(const LayerRun& layer) const {
        const AnimatorTransition* next = nullptr;
        float earliest = 0;
        for (const AnimatorTransition& transition : Data().FromAnyState) {
            std::optional<float> since = OpenSince(transition, layer);
            // On a tie the earlier one in the list wins. If the first needs trigger 4 and the
            // second trigger 3, the second is taken.
            if (!since || (next && *since >= earliest)) continue;
            const AnimatorState& to = Data().States[transition.To];
            // Without a trigger, a transition to the present state is skipped; its conditions
            // could stay true and restart the state at each step.
            if (to.Layer != layer.State->Layer || (*since == 0 && &to == layer.State)) continue;
            next = &transition;
            earliest = *since;
        }
        for (const AnimatorTransition& transition : layer.State->Transitions) {
            if (!next && OpenSince(transition, layer)) next = &transition;
        }
        return next;
    }
};

Animator::Run* Animator::Running() const {
    // Pointers are compared, so a controller loaded again under the same name also starts a new
    // Run. Resetting the old one gives its values back to the objects.
    if (_run && _run->Source.Get() != Controller.Get()) std::exchange(_run, nullptr)->Reset();
    if (!_run && Controller.Get()) {
        _run = std::make_shared<Run>();
        _run->Source = Controller;
        _run->Reset();
    }
    return _run.get();
}

void Animator::Wake() { Playback::Current().Wake(*this, Playback::Turn::Animators); }
void Animator::OnEnabled() { Wake(); }

void Animator::OnDisabled() {
    if (_run && IsAlive() && !Owner().IsActive() && !KeepsState) _run->Reset();
}

void Animator::Rebind() {
    if (Run* run = Running()) run->Reset();
    Wake();
}

// ---- parameters

void Animator::Set(ParameterName name, float value) {
    Run* run = Running();
    if (!run) return;
    int parameter = run->Data().ParameterNamed(name);
    if (parameter < 0) return run->Data().Report(Format("there is no parameter {0}", name), Owner());
    // A new number at each setting puts a trigger that was already set at the back of the order,
    // and makes the comparison below wake the animator.
    if (value != 0 && run->IsTrigger(parameter)) value = ++run->LastTrigger;
    if (std::exchange(run->Values[parameter], value) != value) Wake();
}

float Animator::GetFloat(ParameterName name) const {
    Run* run = Running();
    if (!run) return 0;
    if (int parameter = run->Data().ParameterNamed(name); parameter >= 0) return run->Values[parameter];
    run->Data().Report(Format("there is no parameter {0}", name), Owner());
    return 0;
}

void Animator::ResetTriggers() {
    for (const AnimatorParameter& parameter : Parameters()) {
        if (parameter.Kind == ParameterKind::Trigger) ResetTrigger(parameter.Name);
    }
}

std::span<const AnimatorParameter> Animator::Parameters() const {
    return Controller.Get() ? Controller.Get()->Parameters : std::span<const AnimatorParameter>();
}

void Animator::SetSpeed(float speed) {
    _speed = std::max(speed, 0.0f);
    Wake();
}

// ---- states

int Animator::FindState(std::string_view state) const {
    Run* run = Running();
    int index = run ? run->Data().StateNamed(state) : -1;
    if (run && index < 0) run->Data().Report(Format("there is no state {0}", state), Owner());
    return index;
}

std::string_view Animator::State(int layer) const {
    return Running() ? _run->Layers.at(layer).State->Name : std::string_view();
}

std::vector<std::string_view> Animator::States() const {
    std::vector<std::string_view> names;
    if (!Controller.Get()) return names;
    for (const AnimatorState& state : Controller.Get()->States) names.push_back(state.Name);
    return names;
}

float Animator::NormalizedTime(int layer) const {
    if (!Running()) return 0;
    const LayerRun& played = _run->Layers.at(layer);
    float length = played.State->Length;
    // Round 2 and 0.1 of 0.5 seconds give 2.2. A state without length counts as played to the end.
    return length > 0 ? static_cast<float>(played.Round) + played.Time / length : 1;
}

float Animator::Length(std::string_view state) const {
    int index = FindState(state);
    return index < 0 ? 0 : _run->Data().States[index].Length;
}

void Animator::AddEndEvent(std::string_view state, std::string method) {
    if (int index = FindState(state); index >= 0)
        _run->EndEvents.push_back({&_run->Data().States[index], {.Method = std::move(method)}});
}

bool Animator::HasEvents(std::string_view state) const {
    int index = FindState(state);
    if (index < 0) return false;
    const AnimatorState* asked = &_run->Data().States[index];
    return !asked->Events.empty() ||
           std::ranges::any_of(_run->EndEvents, [asked](const auto& added) { return added.first == asked; });
}

void Animator::Play(std::string_view state, float normalizedTime) {
    int index = FindState(state);
    if (index < 0) return;
    const AnimatorState& played = _run->Data().States[index];
    // A loop wraps, so 1.25 and -0.75 both start at 0.25; other states clamp, so 1.25 starts at
    // the end.
    float fraction = played.Loops ? normalizedTime - std::floor(normalizedTime) : Clamp01(normalizedTime);
    std::shared_ptr<Run> run = _run;
    Enter(*run, run->Layers[played.Layer], index, fraction * played.Length, 0);
    Wake();
}

// ---- playing

void Animator::Enter(const Run& run, LayerRun& layer, int state, float time, float fade) {
    const AnimatorState* left = layer.HasEntered ? layer.State : nullptr;
    uint32_t serial = ++layer.Serial;
    layer.State = &run.Data().States[state];
    layer.HasEntered = true;
    layer.IsAtEnd = false;
    layer.Round = 0;
    layer.Time = time;
    layer.EventsSentTo = time - kClipTolerance;
    // A scattered start lies at some fraction of the length, and events up to that point count as
    // sent instead of coming in a burst.
    if (time == 0 && layer.State->Scatters) {
        layer.Time = layer.State->Length * Playback::Current().NextFraction();
        layer.EventsSentTo = layer.Time;
    }
    layer.Fade = fade;
    layer.Faded = 0;
    layer.Pose.Begin(run.Data(), *layer.State, Owner());
    if (left) Guarded("animator", [&] { StateExited(left->Name); });
    // A listener of StateExited may have entered another state or reset the layer; then this entry
    // is out of date and isn't announced.
    if (layer.Serial == serial && IsAlive()) Guarded("animator", [&] { StateEntered(layer.State->Name); });
}

bool Animator::TakeTransition(Run& run, LayerRun& layer) {
    const AnimatorTransition* transition = run.NextTransition(layer);
    if (!transition) return false;
    for (const auto& condition : transition->Conditions) {
        // Triggers are used up before Enter, because a callback there may set them again and that
        // setting must last. Triggers of other transitions stay set.
        if (run.IsTrigger(condition.Parameter)) run.Values[condition.Parameter] = 0;
    }
    Enter(run, layer, transition->To, 0, transition->Fade);
    return true;
}

void Animator::Update(float seconds) {
    if (!Running()) return;
    // A callback may give the animator another controller.
    std::shared_ptr<Run> run = _run;
    for (LayerRun& layer : run->Layers) {
        if (IsAlive() && run == _run) UpdateLayer(*run, layer, seconds);
    }
}

void Animator::UpdateLayer(Run& run, LayerRun& layer, float seconds) {
    if (!layer.HasEntered) Enter(run, layer, run.Data().EntryStates[layer.State->Layer], 0, 0);
    if (IsAlive() && layer.HasEntered && TakeTransition(run, layer)) Wake();
    Advance(run, layer, seconds * _speed);
    // A state that ended in this step can hand over at once; advancing by 0 shows the new state
    // without waiting for the next frame.
    if (IsAlive() && layer.HasEntered && layer.IsAtEnd && TakeTransition(run, layer)) {
        Advance(run, layer, 0);
        Wake();
    }
    // A loop must not look ended in the next step, or its next end would send no events. Other
    // states stay at their end, so a waiting transition can open later.
    if (layer.State->Loops) layer.IsAtEnd = false;
}

void Animator::Advance(const Run& run, LayerRun& layer, float seconds) {
    if (!IsAlive() || !layer.HasEntered) return;
    const AnimatorState& state = *layer.State;
    const uint32_t serial = layer.Serial;
    bool wasAtEnd = layer.IsAtEnd;
    layer.Faded += seconds;
    layer.Time += seconds;
    layer.IsAtEnd = layer.Time >= state.Length - kClipTolerance;
    if (layer.IsAtEnd && state.Loops) {
        // Even a long frame ends a loop only once.
        layer.Round += std::max(1, static_cast<int>(layer.Time / state.Length));
        // With a length of 0.5, a time of 1.3 adds 2 rounds and leaves 0.3. A time just short of
        // 0.5 counts as the end by tolerance and becomes 0.
        layer.Time = layer.Time < state.Length ? 0 : std::fmod(layer.Time, state.Length);
    } else if (layer.IsAtEnd) {
        layer.Time = state.Length;
    }
    // The pose is shown before events go out, so that callbacks find it up to date and a state
    // they enter isn't overwritten by the old one.
    layer.ShowPose();

    auto goesOn = [&] { return IsAlive() && layer.Serial == serial; };
    auto sendUpTo = [&](float time) {
        if (!goesOn()) return;
        // The mark moves first, so an Update called from a callback doesn't send the same events
        // again.
        float sent = std::exchange(layer.EventsSentTo, time);
        for (const ClipEvent& event : state.Events) {
            if (event.Time > sent && event.Time <= time && goesOn()) Send(run, event);
        }
    };
    // A loop of 0.5 that steps from 0.4 to 0.6 sends the events after 0.4 up to 0.5, then the end
    // events, then those of the new round up to 0.1.
    if (layer.IsAtEnd && !wasAtEnd) {
        sendUpTo(state.Length);
        for (size_t i = 0; i < run.EndEvents.size() && goesOn(); ++i) {
            // The event is copied and the list is read by index, because the callback may add end
            // events and so move the list's memory.
            if (run.EndEvents[i].first == layer.State) Send(run, ClipEvent(run.EndEvents[i].second));
        }
        if (state.Loops && goesOn()) layer.EventsSentTo = -1;
    }
    sendUpTo(layer.Time + kClipTolerance);
}

void Animator::Send(const Run& run, const ClipEvent& event) {
    Object* target = FindAnimated(Owner(), event.Target);
    if (!target || !SendClipEvent(*target, event))
        run.Data().Report(Format("no component receives the event {0}", event.Method), Owner());
}

bool Animator::Step(float seconds) {
    Update(seconds);
    if (!Running()) return false;
    return _speed > 0 && std::ranges::any_of(_run->Layers, &LayerRun::IsMoving);
}

void SimpleClip::Play() {
    // Rewind enters the state again, which lets its end events be sent once more.
    if (NormalizedTime() >= 1) Rewind();
    SetEnabled(true);
}

void SimpleClip::Stop() {
    SetEnabled(false);
    Rewind();
}

}  // namespace engine

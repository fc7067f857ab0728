#pragma once

#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/playing.h"
#include "engine/events/event.h"
#include "engine/records/text_form.h"

namespace engine {

struct AnimatorData;
struct ClipEvent;

enum class ParameterKind : uint8_t { Trigger, Bool, Int, Float };
ENUM_NAMES(ParameterKind, Trigger, Bool, Int, Float)

// Stands for a parameter's name, as a constant: static constexpr ParameterName kOpen{"Open"};
using ParameterName = std::string_view;

struct AnimatorParameter {
    std::string Name;
    ParameterKind Kind = ParameterKind::Trigger;
    float Default = 0;
};

// A member that names a file of content/animators; its README tells how they are written.
class ControllerRef {
public:
    ControllerRef() = default;
    // Throws a TemplateError when the file is missing or has an error. With an empty name, there is no controller.
    explicit ControllerRef(std::string_view name);
    std::string_view Name() const;
    const AnimatorData* Get() const { return _controller.get(); }

private:
    std::shared_ptr<const AnimatorData> _controller;
};

template <>
struct TextForm<ControllerRef> {
    static std::string_view Write(const ControllerRef& ref) { return ref.Name(); }
    static bool Read(ControllerRef& ref, std::string_view text) {
        ref = ControllerRef(text);
        return true;
    }
};

// Plays the states of a controller on its object and the objects below: <Animator Controller="window"/> Switching the
// component off freezes the pose. When the object is hidden, the animator starts again at the next showing, unless
// KeepsState is set. An unknown state or parameter is logged once and ignored.
class Animator : public Component, public IPlaying {
public:
    ControllerRef Controller;
    bool KeepsState = false;
    RECORD_FROM(Component, Animator, Controller, KeepsState)

    // Parameters take effect at the next step, or at once with Update(0). A trigger stays set until a transition uses
    // it.
    void SetTrigger(ParameterName name) { Set(name, 1); }
    void ResetTrigger(ParameterName name) { Set(name, 0); }
    void ResetTriggers();
    void SetBool(ParameterName name, bool value) { Set(name, value); }
    void SetInteger(ParameterName name, int value) { Set(name, static_cast<float>(value)); }
    void SetFloat(ParameterName name, float value) { Set(name, value); }
    bool GetBool(ParameterName name) const { return GetFloat(name) != 0; }
    int GetInteger(ParameterName name) const { return static_cast<int>(GetFloat(name)); }
    float GetFloat(ParameterName name) const;
    std::span<const AnimatorParameter> Parameters() const;

    // Changes to a state without a cross-fade, on the layer that has it. Starts at a fraction of its length. The pose
    // follows at the next step.
    void Play(std::string_view state, float normalizedTime = 0);
    // Does one step now.
    void Update(float seconds);
    // Goes back to the entry state, the initial parameter values and the objects' own pose.
    void Rebind();

    float Speed() const { return _speed; }
    void SetSpeed(float speed);

    std::string_view State(int layer = 0) const;
    // The fraction of the state that has been played. Above 1 in loops.
    float NormalizedTime(int layer = 0) const;
    // In the order of the file.
    std::vector<std::string_view> States() const;
    // Seconds of a state's clip.
    float Length(std::string_view state) const;
    // Adds a clip event to the end of a state, for this animator alone.
    void AddEndEvent(std::string_view state, std::string method);
    bool HasEvents(std::string_view state) const;

    Event<std::string_view> StateEntered;
    Event<std::string_view> StateExited;

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    struct Run;
    struct LayerRun;
    bool Step(float seconds) override;
    void Set(ParameterName name, float value);
    void Wake();
    // The data for playing the present controller; null without one.
    Run* Running() const;
    int FindState(std::string_view state) const;
    void UpdateLayer(Run& run, LayerRun& layer, float seconds);
    void Enter(const Run& run, LayerRun& layer, int state, float time, float fade);
    bool TakeTransition(Run& run, LayerRun& layer);
    void Advance(const Run& run, LayerRun& layer, float seconds);
    void Send(const Run& run, const ClipEvent& event);

    mutable std::shared_ptr<Run> _run;
    float _speed = 1;
};

// An animator that plays its entry state as a single clip, and only when told.
class SimpleClip : public Animator {
public:
    RECORD_FROM(Animator, SimpleClip)

    void Rewind() { Animator::Play(State()); }
    // Shows the pose of the present time.
    void Sample() { Update(0); }
    // Continues from the present time, or from the start when the clip has ended.
    void Play();
    // Keeps the pose. The next Play starts from the beginning.
    void Stop();

protected:
    void OnCreated() override { SetEnabled(false); }
};

}  // namespace engine

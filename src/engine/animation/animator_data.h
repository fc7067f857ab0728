#pragma once

#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/math/curve.h"

// The data of a file in content/animators.
namespace engine {

// A number or a named value of one object, which some state animates.
struct AnimationChannel {
    enum class Kind : uint8_t { X, Y, ScaleX, ScaleY, Rotation, Active, Tint, Alpha, Enabled, Member };

    std::string Path;  // from the animator's object
    Kind What = Kind::X;
    const RecordType* Class = nullptr;  // Enabled and Member
    std::string MemberName = {};
    int Part = 0;  // of a vector or colour
    bool IsOptional = false;

    bool operator==(const AnimationChannel&) const = default;
};

struct AnimationTrack {
    int Channel = 0;
    Curve Values;
    // Holds each key's value until the next one.
    bool IsStepped = false;
    // For members that aren't numbers: the values are indices of this list.
    std::vector<std::string> Words = {};

    float At(float time) const;
};

struct AnimatorTransition {
    struct Condition {
        enum class Test : uint8_t { Equal, Unequal, Less, Greater };
        int Parameter = 0;
        Test Is = Test::Unequal;
        float Value = 0;
    };
    int To = 0;
    float Fade = 0;
    bool WaitsForEnd = false;
    std::vector<Condition> Conditions = {};
};

struct AnimatorState {
    std::string Name;
    int Layer = 0;
    float Length = 0;
    float Fade = 0;
    bool Loops = false;
    bool Scatters = false;
    std::vector<AnimationTrack> Tracks = {};
    std::vector<ClipEvent> Events = {};  // by time
    std::vector<AnimatorTransition> Transitions = {};
};

struct AnimatorData {
    std::string Name;
    std::vector<AnimatorParameter> Parameters;
    std::vector<AnimationChannel> Channels;
    std::vector<AnimatorState> States;
    std::vector<int> EntryStates;                  // one for each layer: its first
    std::vector<AnimatorTransition> FromAnyState;  // for the layer of their target state

    // Reads content/animators/<name>.xml. Throws a TemplateError with file and line.
    static AnimatorData Load(std::string_view name);

    // -1 when there is none.
    int ParameterNamed(std::string_view name) const;
    int StateNamed(std::string_view name) const;
    // Logs a mistake in the use of this data, each only once.
    void Report(std::string mistake, const Object& user) const;

private:
    mutable std::set<std::string> _reported;
};

// "Icon" or "Panel/Icon": the first name is searched at any depth. The empty path is the object itself.
Object* FindAnimated(Object& root, std::string_view path);

}  // namespace engine

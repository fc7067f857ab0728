#include "engine/animation/animator_data.h"
#include "engine/animation/read_tracks.h"
#include "engine/scene/authored_element.h"
#include "engine/strings/strings.h"

namespace engine {
namespace {

class AnimatorReader {
public:
    explicit AnimatorReader(AnimatorData& data) : _data(data) {}

    // States and parameters may be used before the line that defines them, so all are declared first.
    void Read(const AuthoredElement& root) {
        DeclareLayer(root);
        for (const auto& [element, layer] : _transitions) _data.FromAnyState.push_back(ReadTransition(element, layer));
        for (size_t i = 0; i < _states.size(); ++i) ReadState(_states[i], _data.States[i]);
        CheckThatLayersKeepApart();
    }

private:
    using Condition = AnimatorTransition::Condition;

    void DeclareLayer(const AuthoredElement& parent) {
        parent.Allow({});
        const int layer = static_cast<int>(_data.EntryStates.size());
        const size_t first = _states.size();
        _data.EntryStates.push_back(static_cast<int>(first));
        std::vector<AuthoredElement> further;
        for (const AuthoredElement& element : parent.Children()) {
            if (element.Tag() == "State") {
                _states.push_back(element);
            } else if (element.Tag() == "Go") {
                _transitions.emplace_back(element, layer);
            } else if (element.Tag() == "Layer" && layer == 0) {
                further.push_back(element);
            } else {
                DeclareParameter(element);
            }
        }
        if (_states.size() == first) parent.Fail(layer == 0 ? "an Animator needs a State" : "a Layer needs a State");
        for (size_t i = first; i < _states.size(); ++i) DeclareState(_states[i], layer);
        for (const AuthoredElement& element : further) DeclareLayer(element);
    }

    void CheckThatLayersKeepApart() const {
        std::map<int, const AnimatorState*> users;  // by channel
        for (size_t i = 0; i < _states.size(); ++i) {
            const AnimatorState& state = _data.States[i];
            for (const AnimationTrack& track : state.Tracks) {
                const AnimatorState& first = *users.try_emplace(track.Channel, &state).first->second;
                if (first.Layer == state.Layer) continue;
                _states[i].Fail(Format("{0} of another layer animates the same of \"{1}\": move a parent or a child",
                                       first.Name, _data.Channels[track.Channel].Path));
            }
        }
    }

    void DeclareParameter(const AuthoredElement& element) {
        AnimatorParameter parameter;
        if (!ReadText(ValueTypeOf<ParameterKind>(), &parameter.Kind, element.Tag()))
            element.Fail(Format("an Animator has no element {0}", element.Tag()));
        element.Allow({"name", "value"});
        parameter.Name = element.Need("name");
        if (_data.ParameterNamed(parameter.Name) >= 0) element.Fail("there is such a parameter already");
        parameter.Default =
            parameter.Kind == ParameterKind::Bool ? element.Get<bool>("value") : element.Get<float>("value");
        _data.Parameters.push_back(parameter);
    }

    void DeclareState(const AuthoredElement& element, int layer) {
        element.Allow({"name", "trigger", "length", "loop", "scatter", "fade", "next"});
        AnimatorState state{.Name = element.Need("name"),
                            .Layer = layer,
                            .Fade = element.Get<float>("fade"),
                            .Loops = element.Get<bool>("loop"),
                            .Scatters = element.Get<bool>("scatter")};
        if (_data.StateNamed(state.Name) >= 0) element.Fail("there is such a state already");
        for (const std::string& name : element.Get<std::vector<std::string>>("trigger", {state.Name})) {
            if (name.empty()) continue;
            if (_data.ParameterNamed(name) < 0) _data.Parameters.push_back({name});
            int trigger = _data.ParameterNamed(name);
            if (_data.Parameters[trigger].Kind != ParameterKind::Trigger) continue;
            _data.FromAnyState.push_back(
                {.To = static_cast<int>(_data.States.size()), .Fade = state.Fade, .Conditions = {{trigger}}});
        }
        _data.States.push_back(std::move(state));
    }

    void ReadState(const AuthoredElement& element, AnimatorState& state) {
        for (const AuthoredElement& child : element.Children()) {
            if (child.Tag() == "Go") {
                state.Transitions.push_back(ReadTransition(child, state.Layer));
            } else if (child.Tag() == "Event") {
                state.Events.push_back(ReadEvent(child));
            } else {
                ReadTracks(child, state, _data);
            }
        }
        if (element.Has("next")) {
            int next = Target(element, "next", state.Layer);
            state.Transitions.push_back({.To = next, .Fade = _data.States[next].Fade, .WaitsForEnd = true});
        }
        for (const AnimationTrack& track : state.Tracks) state.Length = std::max(state.Length, track.Values.Length());
        for (const ClipEvent& event : state.Events) state.Length = std::max(state.Length, event.Time);
        state.Length = element.Get("length", state.Length);
        if (state.Length <= 0) state.Loops = false;
        for (ClipEvent& event : state.Events) {
            if (event.Time < 0) event.Time = state.Length;
            if (event.Time > state.Length) element.Fail(Format("the event {0} lies after the end", event.Method));
        }
        std::ranges::stable_sort(state.Events, {}, &ClipEvent::Time);
    }

    static ClipEvent ReadEvent(const AuthoredElement& element) {
        element.Allow({"at", "call", "of", "text", "number"});
        ClipEvent event{element.Get("at", -1.0f), element.Need("call"), element.Get<std::string>("of"),
                        element.Get<std::string>("text"), element.Get<int>("number")};
        if (!IsClipMethod(event.Method)) element.Fail(Format("no class has {0} in its CLIP_EVENTS", event.Method));
        return event;
    }

    int Target(const AuthoredElement& element, const char* attribute, int layer) const {
        int state = _data.StateNamed(element.Need(attribute));
        if (state < 0) element.Fail(Format("there is no state {0}", element.Need(attribute)));
        if (_data.States[state].Layer != layer)
            element.Fail(Format("{0} is of another layer", element.Need(attribute)));
        return state;
    }

    AnimatorTransition ReadTransition(const AuthoredElement& element, int layer) const {
        element.Allow({"to", "when", "atEnd", "fade"});
        int to = Target(element, "to", layer);
        AnimatorTransition transition{to, element.Get("fade", _data.States[to].Fade),
                                      element.Get("atEnd", !element.Has("when"))};
        for (const std::string& text : Split(element.Get<std::string>("when"), ';', EmptyPieces::Drop))
            transition.Conditions.push_back(ReadCondition(element, text));
        return transition;
    }

    // "Name", "not Name", "Name is 2", "Name not 2", "Name above 0.5", "Name below 0.5"
    Condition ReadCondition(const AuthoredElement& element, const std::string& text) const {
        using Test = Condition::Test;
        static const std::map<std::string, Test> tests{
            {"is", Test::Equal}, {"not", Test::Unequal}, {"below", Test::Less}, {"above", Test::Greater}};
        std::vector<std::string> words = Split(text, ' ', EmptyPieces::Drop);
        if (words.size() == 1) words = {words[0], "not", "0"};
        if (words.size() == 2 && words[0] == "not") words = {words[1], "is", "0"};
        if (words.size() != 3 || !tests.contains(words[1]) || !ParseNumber<float>(words[2]))
            element.Fail(Format("\"{0}\" is not a condition", text));
        int parameter = _data.ParameterNamed(words[0]);
        if (parameter < 0) element.Fail(Format("there is no parameter {0}", words[0]));
        return {parameter, tests.at(words[1]), *ParseNumber<float>(words[2])};
    }

    AnimatorData& _data;
    std::vector<AuthoredElement> _states;
    std::vector<std::pair<AuthoredElement, int>> _transitions;  // from any state, with their layer
};

}  // namespace

AnimatorData AnimatorData::Load(std::string_view name) {
    AnimatorData data;
    data.Name = name;
    pugi::xml_document document;
    AnimatorReader(data).Read(AuthoredElement::Open(document, "animators/" + data.Name, "Animator"));
    return data;
}

}  // namespace engine

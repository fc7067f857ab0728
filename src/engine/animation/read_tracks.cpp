#include "engine/animation/read_tracks.h"

#include "engine/animation/animator_data.h"
#include "engine/math/color.h"
#include "engine/math/vector_text.h"
#include "engine/scene/authored_element.h"
#include "engine/scene/component_classes.h"
#include "engine/strings/strings.h"

namespace engine {
namespace {

class TrackReader {
public:
    TrackReader(const AuthoredElement& element, AnimatorState& state, AnimatorData& data)
        : _element(element), _state(state), _data(data) {}

    void Read() {
        std::string_view tag = _element.Tag();
        if (tag == "Move") {
            _element.Allow({"of", "optional", "x", "y"});
            if (_element.Has("x")) AddCurve(Channel(Kind::X), "x");
            if (_element.Has("y")) AddCurve(Channel(Kind::Y), "y");
        } else if (tag == "Scale") {
            _element.Allow({"of", "optional", "keys", "x", "y"});
            bool hasBoth = _element.Has("keys");
            if (hasBoth || _element.Has("x")) AddCurve(Channel(Kind::ScaleX), hasBoth ? "keys" : "x");
            if (hasBoth || _element.Has("y")) AddCurve(Channel(Kind::ScaleY), hasBoth ? "keys" : "y");
        } else if (tag == "Set") {
            _element.Allow({"of", "optional", "member", "keys"});
            ReadMember();
        } else {
            _element.Allow({"of", "optional", "keys"});
            if (tag == "Rotate") return AddCurve(Channel(Kind::Rotation), "keys");
            if (tag == "Fade") return AddCurve(Channel(Kind::Alpha), "keys");
            if (tag == "Tint") return AddColors(Channel(Kind::Tint), 3);
            if (tag == "Active") return AddSwitches(Channel(Kind::Active));
            _element.Fail(Format("a State has no element {0}", tag));
        }
    }

private:
    using Kind = AnimationChannel::Kind;

    AnimationChannel Channel(Kind what) const {
        return {.Path = _element.Get<std::string>("of"), .What = what, .IsOptional = _element.Get<bool>("optional")};
    }

    // "Class.Member", "Class.Member.X" or "Class.enabled"
    void ReadMember() {
        std::vector<std::string> names = Split(_element.Need("member"), '.');
        if (names.size() < 2 || names.size() > 3) _element.Fail("a member is written Class.Member or Class.Member.X");
        AnimationChannel channel = Channel(names[1] == "enabled" ? Kind::Enabled : Kind::Member);
        channel.Class = FindComponentClass(names[0]);
        if (!channel.Class) _element.Fail(Format("there is no component class {0}", names[0]));
        if (channel.What == Kind::Enabled) return AddSwitches(channel);
        const Member* member = channel.Class->Find(names[1]);
        if (!member) _element.Fail(Format("{0} has no member {1}", names[0], names[1]));
        channel.MemberName = names[1];

        const ValueType& type = member->Type();
        if (names.size() == 3) {
            std::string_view parts = &type == &ValueTypeOf<Vector2>()   ? "XY"
                                     : &type == &ValueTypeOf<Vector3>() ? "XYZ"
                                     : &type == &ValueTypeOf<Color>()   ? "RGBA"
                                                                        : "";
            size_t part = names[2].size() == 1 ? parts.find(names[2]) : parts.npos;
            if (part == parts.npos) _element.Fail(Format("{0} has no part {1}", names[1], names[2]));
            channel.Part = static_cast<int>(part);
            return AddCurve(channel, "keys");
        }
        if (type.Kind == ValueKind::Float || type.Kind == ValueKind::Integer) return AddCurve(channel, "keys");
        if (type.Kind == ValueKind::Bool) return AddSwitches(channel);
        if (&type == &ValueTypeOf<Color>()) return AddColors(channel, 4);
        AddWords(channel, *member);
    }

    // "0:a 0.5:b", or one value for the whole state.
    std::vector<std::pair<float, std::string>> Keys() const {
        std::string text = _element.Need("keys");
        if (!Contains(text, ":")) return {{0.0f, text}};
        std::vector<std::pair<float, std::string>> keys;
        for (const std::string& key : Split(text, ' ', EmptyPieces::Drop)) {
            size_t colon = key.find(':');
            auto time = colon == key.npos ? std::nullopt : ParseNumber<float>(key.substr(0, colon));
            if (!time || (!keys.empty() && *time <= keys.back().first))
                _element.Fail(Format("\"{0}\" is not a key time:value that follows the one before", key));
            keys.emplace_back(*time, key.substr(colon + 1));
        }
        return keys;
    }

    void AddCurve(const AnimationChannel& channel, const char* attribute) {
        auto constant = ParseNumber<float>(_element.Need(attribute));
        Add(channel, {.Values = constant ? Curve({{0, *constant}}) : _element.Need<Curve>(attribute)});
    }

    void AddSwitches(const AnimationChannel& channel) {
        std::vector<Curve::Key> keys;
        for (const auto& [time, word] : Keys()) {
            if (word != "true" && word != "false") _element.Fail(Format("\"{0}\" is neither true nor false", word));
            keys.push_back({time, word == "true" ? 1.0f : 0.0f});
        }
        Add(channel, {.Values = Curve(std::move(keys)), .IsStepped = true});
    }

    void AddColors(AnimationChannel channel, int parts) {
        for (channel.Part = 0; channel.Part < parts; ++channel.Part) {
            std::vector<Curve::Key> keys;
            for (const auto& [time, word] : Keys()) {
                std::optional<Color> color = Color::Parse(word);
                if (!color) _element.Fail(Format("\"{0}\" is not a colour", word));
                keys.push_back({time, std::array{color->R, color->G, color->B, color->A}[channel.Part]});
            }
            Add(channel, {.Values = Curve(std::move(keys))});
        }
    }

    void AddWords(const AnimationChannel& channel, const Member& member) {
        if (!channel.Class->New) _element.Fail(Format("{0} can't be made", channel.Class->Name));
        std::unique_ptr<void, void (*)(void*)> sample(channel.Class->New(), channel.Class->Delete);
        std::vector<Curve::Key> keys;
        std::vector<std::string> words;
        for (const auto& [time, word] : Keys()) {
            if (!ReadText(member.Type(), member.In(sample.get()), word))
                _element.Fail(Format("\"{0}\" does not fit {1}", word, member.Name));
            keys.push_back({time, static_cast<float>(words.size())});
            words.push_back(word);
        }
        Add(channel, {.Values = Curve(std::move(keys)), .IsStepped = true, .Words = std::move(words)});
    }

    void Add(const AnimationChannel& channel, AnimationTrack track) {
        if (track.Values.Empty()) _element.Fail("a track needs keys");
        auto& channels = _data.Channels;
        track.Channel = static_cast<int>(std::ranges::find(channels, channel) - channels.begin());
        if (track.Channel == static_cast<int>(channels.size())) channels.push_back(channel);
        if (std::ranges::count(_state.Tracks, track.Channel, &AnimationTrack::Channel) > 0)
            _element.Fail("the state animates this already");
        _state.Tracks.push_back(std::move(track));
    }

    const AuthoredElement& _element;
    AnimatorState& _state;
    AnimatorData& _data;
};

}  // namespace

void ReadTracks(const AuthoredElement& element, AnimatorState& state, AnimatorData& data) {
    TrackReader(element, state, data).Read();
}

}  // namespace engine

/*
 * Answers an animator's questions about its controller: the indices of parameters and states by
 * name, a track's value at a time, and the object that a path means.
 */
#include "engine/animation/animator_data.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"

namespace engine {
namespace {

template <class Named>
int IndexOfName(const std::vector<Named>& all, std::string_view name) {
    auto found = std::ranges::find(all, name, &Named::Name);
    return found == all.end() ? -1 : static_cast<int>(found - all.begin());
}

}  // namespace

float AnimationTrack::At(float time) const {
    if (!IsStepped) return Values.At(time);
    const auto& keys = Values.Keys();
    // Steps back from the first later key: with keys at 0 and 0.5, a time of 0.5 gives the second
    // value. Needs at least one key; the first one's value also serves all earlier times.
    auto after = std::ranges::upper_bound(keys, time, {}, &Curve::Key::Time);
    return (after == keys.begin() ? after : after - 1)->Value;
}

int AnimatorData::ParameterNamed(std::string_view name) const { return IndexOfName(Parameters, name); }
int AnimatorData::StateNamed(std::string_view name) const { return IndexOfName(States, name); }

void AnimatorData::Report(std::string mistake, const Object& user) const {
    // The text alone is the key, so a mistake shared by several users of this data is logged for
    // the first only.
    if (!_reported.insert(mistake).second) return;
    LogError(Format("animators/{0}.xml on {1}: {2}", Name, user.Path(), mistake), user.Name);
}

Object* FindAnimated(Object& root, std::string_view path) {
    if (path.empty()) return &root;
    size_t slash = path.find('/');
    Object* first = root.FindByPath(path.substr(0, slash));
    // Only the first name falls back to a deeper search; the rest of the path must match from
    // there.
    if (!first) first = root.FindBelow(path.substr(0, slash));
    return first && slash != std::string_view::npos ? first->FindByPath(path.substr(slash + 1)) : first;
}

ControllerRef::ControllerRef(std::string_view name) {
    if (!name.empty()) _controller = std::make_shared<AnimatorData>(AnimatorData::Load(name));
}

std::string_view ControllerRef::Name() const { return _controller ? _controller->Name : std::string_view(); }

}  // namespace engine

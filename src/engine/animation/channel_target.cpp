/*
 * Ties a channel to one object and passes its value in and out as a float. Bind must succeed
 * before Read or Write, and it chooses between two ways: a pointer straight into a component's
 * member, or the getters and setters of the object or component when there is no such pointer. The
 * channel is kept by address, so it must outlive the binding.
 */
#include "engine/animation/channel_target.h"

#include <cmath>

#include "engine/animation/animator_data.h"
#include "engine/math/color.h"
#include "engine/records/read_text.h"
#include "engine/ui/layout/frame.h"

namespace engine {

bool ChannelTarget::Bind(const AnimationChannel& channel, Object& root) {
    using enum AnimationChannel::Kind;
    *this = {};
    _channel = &channel;
    _object = FindAnimated(root, channel.Path);
    if (!_object) return false;
    const ValueType* color = &ValueTypeOf<Color>();
    bool isBound = true;
    if (channel.What == Member || channel.What == Enabled) {
        isBound = BindMember(channel.Class, channel.MemberName, channel.Part);
    } else if (channel.What == X || channel.What == Y) {
        // The layout sets the position of a piece of UI, so the offset from that position is animated.
        BindMember(&RecordOf<Frame>::Get(), "Offset", channel.What == Y);
    } else if (channel.What == Tint) {
        isBound = BindMember(nullptr, "Tint", channel.Part, color);
    } else if (channel.What == Alpha) {
        // A float member Alpha on any component comes first; otherwise the fourth float of a Tint
        // colour serves.
        isBound = BindMember(nullptr, "Alpha", 0, &ValueTypeOf<float>()) || BindMember(nullptr, "Tint", 3, color);
    }
    if (!isBound) _object = nullptr;
    return isBound;
}

bool ChannelTarget::BindMember(const RecordType* ofClass, std::string_view name, int part, const ValueType* ofType) {
    for (const auto& component : _object->Components()) {
        const RecordType* type = RecordType::Of(typeid(*component));
        if (!type || (ofClass && !type->IsOrDerivesFrom(*ofClass))) continue;
        if (!name.empty()) {
            const Member* member = type->Find(name);
            // A member of another type doesn't end the search, as a later component may have the
            // right one.
            if (!member || (ofType && &member->Type() != ofType)) continue;
            _type = &member->Type();
            // The cast gives the start of the whole object, which can differ from the address of
            // its Component base. Parts are consecutive floats, so part 3 lies three floats on.
            _value = static_cast<char*>(member->In(dynamic_cast<void*>(component.get()))) + part * sizeof(float);
        }
        // Kept for members too, so that IsThere can notice when the component behind the pointer
        // is gone.
        _component = component.get();
        return true;
    }
    return false;
}

float ChannelTarget::Read() const {
    using enum AnimationChannel::Kind;
    if (_value) {
        if (_type->Kind == ValueKind::Bool) return *static_cast<bool*>(_value);
        if (_type->Kind != ValueKind::Integer) return *static_cast<float*>(_value);
        return static_cast<float>(static_cast<const IntegerType*>(_type)->Get(_value));
    }
    // X and Y get here only when Bind found no Frame with an Offset; with one, the offset is read
    // above.
    switch (_channel->What) {
        case X: return _object->LocalPosition().X;
        case Y: return _object->LocalPosition().Y;
        case ScaleX: return _object->LocalScale().X;
        case ScaleY: return _object->LocalScale().Y;
        case Rotation: return _object->LocalRotation();
        case Enabled: return _component->IsEnabled();
        default: return _object->IsSwitchedOn();
    }
}

void ChannelTarget::Write(float value) const {
    using enum AnimationChannel::Kind;
    if (Read() == value) return;
    if (_value) {
        if (_type->Kind == ValueKind::Bool) {
            *static_cast<bool*>(_value) = value != 0;
        } else if (_type->Kind == ValueKind::Integer) {
            static_cast<const IntegerType*>(_type)->Set(_value, std::llround(value));
        } else {
            *static_cast<float*>(_value) = value;
        }
        return;
    }
    Object& object = *_object;
    // The setters take whole vectors, so the other axes are read first and passed back unchanged.
    Vector3 position = object.LocalPosition(), scale = object.LocalScale();
    switch (_channel->What) {
        case X: return object.SetLocalPosition({value, position.Y, position.Z});
        case Y: return object.SetLocalPosition({position.X, value, position.Z});
        case ScaleX: return object.SetLocalScale({value, scale.Y, scale.Z});
        case ScaleY: return object.SetLocalScale({scale.X, value, scale.Z});
        case Rotation: return object.SetLocalRotation(value);
        case Enabled: return _component->SetEnabled(value != 0);
        default: return object.SetActive(value != 0);
    }
}

// Needs a channel that is bound to a member, since words have no object value to fall back on.
void ChannelTarget::Write(std::string_view word) const { ReadText(*_type, _value, word); }

}  // namespace engine

#pragma once

#include <string_view>

#include "engine/scene/object.h"

namespace engine {

class RecordType;
class ValueType;
struct AnimationChannel;

// The value that a channel reads and writes in one tree of objects.
class ChannelTarget {
public:
    // False when the tree has no such object, or the object no such component.
    bool Bind(const AnimationChannel& channel, Object& root);
    bool IsThere() const { return _object && (_component || !_component.WasSet()); }

    float Read() const;
    void Write(float value) const;
    void Write(std::string_view word) const;

private:
    bool BindMember(const RecordType* ofClass, std::string_view name, int part, const ValueType* ofType = nullptr);

    const AnimationChannel* _channel = nullptr;
    Ref<Object> _object;
    Ref<Component> _component;
    // Points into the component if the channel animates a member.
    void* _value = nullptr;
    const ValueType* _type = nullptr;
};

}  // namespace engine

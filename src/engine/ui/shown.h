#pragma once

#include "engine/scene/object.h"

namespace engine {

// Refers to an object for as long as it stays visible. If the object is hidden, even for a moment, the reference ends.
class Shown {
public:
    Shown(Object* object = nullptr) : _object(object), _timesHidden(object ? object->TimesHidden() : 0) {}

    // Null after the object was hidden or destroyed.
    Object* Get() const { return _object && _object->TimesHidden() == _timesHidden ? _object.Get() : nullptr; }
    operator Object*() const { return Get(); }

private:
    Ref<Object> _object;
    uint32_t _timesHidden;
};

}  // namespace engine

#pragma once

#include <unordered_map>

namespace engine {

class Object;
class ValueType;

// Copies an object of a scene as it is now, with its children and the described members of its components.
class LiveCopy {
public:
    // Adds the copy as the last child of the parent. References into the original tree point into the copy; all others
    // stay the same.
    static Object& Of(const Object& original, Object& parent);

private:
    Object& CopyTree(const Object& original, Object& parent);
    void Redirect(const ValueType& type, void* value) const;

    std::unordered_map<const Object*, Object*> _copies;
};

}  // namespace engine

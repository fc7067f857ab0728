#pragma once

namespace engine {

// Bound under this interface, a service is called once every eager instance of its container exists.
class IInitializable {
public:
    virtual ~IInitializable() = default;
    virtual void Initialize() = 0;
};

// Bound under this interface, a service is called when its container ends, while all its other instances still exist.
class IDisposable {
public:
    virtual ~IDisposable() = default;
    virtual void Dispose() = 0;
};

}  // namespace engine

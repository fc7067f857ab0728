#pragma once

namespace engine {

// Animators write described members directly. A component that must hear of that derives from this too.
class IAnimated {
public:
    virtual void OnAnimated() = 0;

protected:
    ~IAnimated() = default;
};

}  // namespace engine

#pragma once

#include "engine/container/lifecycle.h"

namespace game {

// Something that runs from its Begin to its End.
class Service : public engine::IDisposable {
public:
    bool IsRunning() const { return _isRunning; }
    virtual void Begin() { _isRunning = true; }
    virtual void End() { _isRunning = false; }
    void Dispose() override { End(); }

    void ThrowIfNotRunning() const;

private:
    bool _isRunning = false;
};

}  // namespace game

#pragma once

#include <functional>
#include <memory>
#include <utility>

#include "framework/disposables/disposable.h"

namespace game {

// Runs a callback, each time it is disposed.
class ActionDisposable : public engine::IDisposable {
public:
    explicit ActionDisposable(std::function<void()> callOnDispose) : _callOnDisposeAction(std::move(callOnDispose)) {}
    void Dispose() override { _callOnDisposeAction(); }

private:
    std::function<void()> _callOnDisposeAction;
};

}  // namespace game

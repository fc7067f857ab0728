#pragma once

#include <exception>
#include <functional>
#include <vector>

#include "engine/binding/end_point.h"
#include "engine/scene/component.h"

namespace engine {

class BindingCheck;

// The base of components that follow a view model. It connects when it is created and disconnects when it is destroyed.
// It stays connected while hidden, since it may have to show its own object again. An error is logged and leaves it
// disconnected.
class MemberBinding : public Component {
public:
    // Passes every path that it uses to the check.
    virtual void Check(BindingCheck& check) const = 0;
    // For use after the target has lost its listeners.
    void Reconnect() {
        Disconnect();
        Connect();
    }

    RECORD_FROM(Component, MemberBinding)

protected:
    virtual void Connect() = 0;
    // Ends all watching.
    virtual void Disconnect() { _watchers.clear(); }
    // Logs an error. `property` is empty when no property has caused it.
    virtual void Report(const std::exception_ptr& failure, std::string_view property) const;

    // Calls `show` with the property's value, now and after each change.
    void Follow(const BindingPath& path, std::function<void(const BoundValue&)> show);
    void Watch(const EndPoint& property, std::function<void()> changed);

    void OnCreated() override;
    void OnDestroyed() override { Disconnect(); }

private:
    void Fail(std::string_view property);

    std::vector<Watcher> _watchers;
};

}  // namespace engine

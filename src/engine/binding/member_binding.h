#pragma once

#include <exception>
#include <functional>
#include <vector>

#include "engine/binding/end_point.h"
#include "engine/scene/component.h"

namespace engine {

class BindingCheck;

// The base of components that follow a view model. One connects when it is created and disconnects when it is
// destroyed; never on hiding, since it may hide its own object and must show it again. When it fails it is logged and
// left disconnected.
class MemberBinding : public Component {
public:
    // Shows the check every path that it names.
    virtual void Check(BindingCheck& check) const = 0;
    // After its target has lost its listeners.
    void Reconnect() {
        Disconnect();
        Connect();
    }

    RECORD_FROM(Component, MemberBinding)

protected:
    virtual void Connect() = 0;
    // Ends all watching.
    virtual void Disconnect() { _watchers.clear(); }
    // Logs the failure; `property` is empty where none is to blame.
    virtual void Report(const std::exception_ptr& failure, std::string_view property) const;

    // Hands over the property's value, now and after each of its notifications.
    void Follow(const BindingPath& path, std::function<void(const BoundValue&)> show);
    void Watch(const EndPoint& property, std::function<void()> changed);

    void OnCreated() override;
    void OnDestroyed() override { Disconnect(); }

private:
    void Fail(std::string_view property);

    std::vector<Watcher> _watchers;
};

}  // namespace engine

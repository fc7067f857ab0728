#include "engine/binding/member_binding.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"

DEFINE_RECORD(engine::MemberBinding)

namespace engine {

void MemberBinding::OnCreated() {
    try {
        Connect();
    } catch (...) {
        Fail({});
    }
}

void MemberBinding::Follow(const BindingPath& path, std::function<void(const BoundValue&)> show) {
    EndPoint property(Owner(), path);
    auto sync = [property, show = std::move(show)] { show(property.Read()); };
    Watch(property, sync);
    try {
        sync();
    } catch (...) {
        Fail(path.Text());
    }
}

void MemberBinding::Watch(const EndPoint& property, std::function<void()> changed) {
    _watchers.emplace_back(property, [this, path = property.Path(), changed = std::move(changed)] {
        try {
            changed();
        } catch (...) {
            Fail(path.Text());
        }
    });
}

void MemberBinding::Fail(std::string_view property) {
    Report(std::current_exception(), property);
    Disconnect();
}

void MemberBinding::Report(const std::exception_ptr& failure, std::string_view property) const {
    LogError(Format("The binding {0} of {1} is off: {2}", property.empty() ? ClassOf(*this)->Name : property,
                    Owner().Path(), DescribeException(failure)),
             Owner().Name);
}

}  // namespace engine

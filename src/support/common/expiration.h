#pragma once

#include "support/common/instance_template.h"
#include "support/common/timer.h"

namespace game::support {

class IExpiration {
public:
    virtual ~IExpiration() = default;
    virtual bool IsExpired() const = 0;
};

class Expired final : public IExpiration, public InstanceTemplate<Expired, IExpiration> {
public:
    bool IsExpired() const override { return true; }
};

class Never final : public IExpiration, public InstanceTemplate<Never, IExpiration> {
public:
    bool IsExpired() const override { return false; }
};

class Lifetime final : public IExpiration {
public:
    explicit Lifetime(engine::TimeSpan lifetime) : _timer(lifetime) {}
    bool IsExpired() const override { return _timer.IsElapsed(); }

private:
    Timer _timer;
};

}  // namespace game::support

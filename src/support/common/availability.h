#pragma once

#include "support/common/instance_template.h"
#include "support/common/timer.h"

namespace game::support {

// Available, not available, or unknown.
class IAvailability {
public:
    virtual ~IAvailability() = default;
    virtual bool IsUndefined() const = 0;
    virtual bool IsAvailable() const = 0;
};

template <bool kIsUndefined, bool kIsAvailable>
class FixedAvailability final : public IAvailability,
                                public InstanceTemplate<FixedAvailability<kIsUndefined, kIsAvailable>, IAvailability> {
public:
    bool IsUndefined() const override { return kIsUndefined; }
    bool IsAvailable() const override { return kIsAvailable; }
};
using Available = FixedAvailability<false, true>;
using Unavailable = FixedAvailability<false, false>;
using Undefined = FixedAvailability<true, false>;

// Available for a while, then undefined.
class Temporary final : public IAvailability {
public:
    explicit Temporary(engine::TimeSpan lifetime) : _expiration(lifetime) {}
    bool IsUndefined() const override { return _expiration.IsElapsed(); }
    bool IsAvailable() const override { return _expiration.IsWorking(); }

private:
    Timer _expiration;
};

}  // namespace game::support

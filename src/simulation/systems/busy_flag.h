#pragma once

namespace game {

// Prevents a system from starting a task while the last one is still running.
class BusyFlag {
public:
    // The flag is set as long as this object exists, however the task ends.
    class Raised {
    public:
        explicit Raised(BusyFlag& flag) : _flag(flag) { _flag._isUp = true; }
        ~Raised() { _flag._isUp = false; }
        Raised(const Raised&) = delete;

    private:
        BusyFlag& _flag;
    };

    explicit operator bool() const { return _isUp; }

private:
    bool _isUp = false;
};

}  // namespace game

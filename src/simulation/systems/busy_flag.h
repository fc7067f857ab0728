#pragma once

namespace game {

// Keeps a system from starting a task while its last one still runs.
class BusyFlag {
public:
    // Up while this lives, however the task ends.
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

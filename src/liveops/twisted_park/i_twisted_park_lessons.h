#pragma once

namespace game {

// What tutorials ask of the twisted park.
class ITwistedParkLessons {
public:
    virtual ~ITwistedParkLessons() = default;

    // Pays what the park's events still owe, by their command.
    virtual void CollectLiveOpsRewards() = 0;
};

class NoTwistedParkLessons final : public ITwistedParkLessons {
public:
    void CollectLiveOpsRewards() override {}
};

}  // namespace game

#pragma once

#include <functional>

namespace game {

struct GameEntityConfig;

// Asks the player before a universal item is used up. Exactly one of the two actions is called.
class IUniversalMergeConfirmation {
public:
    struct Question {
        const GameEntityConfig* UniversalItem = nullptr;
        int ResultAmount = 0;
        const GameEntityConfig* Result = nullptr;
        int RemainderAmount = 0;
        const GameEntityConfig* Remainder = nullptr;
        std::function<void()> Cancel;
        std::function<void()> Confirm;
    };

    virtual ~IUniversalMergeConfirmation() = default;
    virtual void ShowUniversalMergeEntityConfirmPopup(Question question) = 0;
};

}  // namespace game

#pragma once

#include "engine/device/answer.h"

namespace engine {

// The platform's dialogue that asks the player about the use of data.
class IConsentDialogue {
public:
    virtual ~IConsentDialogue() = default;
    // Whether the player agrees.
    virtual Task<bool> Ask() = 0;
};

// No data leaves this machine, so there is nothing to ask.
class LocalConsentDialogue : public IConsentDialogue {
public:
    Answer<bool> Agrees{true};
    int TimesAsked = 0;

    Task<bool> Ask() override {
        ++TimesAsked;
        return Agrees.Ask();
    }
};

}  // namespace engine

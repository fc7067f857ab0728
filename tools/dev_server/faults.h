#pragma once

#include <chrono>
#include <memory>
#include <optional>
#include <string>

#include "answers.h"
#include "damage.h"

// An error that is made at a call on purpose.
struct Fault {
    // Reads a fault like "SetSave late 2000"; the usage lists the formats. Throws std::invalid_argument.
    static Fault Read(const std::string& text);

    bool AppliesTo(const std::string& path) const { return Call == "*" || path.ends_with("/" + Call); }

    std::string Call;
    std::optional<Answer> Instead;
    std::chrono::milliseconds Delay{};     // before the work
    std::chrono::milliseconds Lateness{};  // between the work and the answer
    std::shared_ptr<Damage> Harm;
    bool ExitsBefore = false;
    bool ExitsAfter = false;
};

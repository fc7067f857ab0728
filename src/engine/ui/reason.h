#pragma once

#include <string>

#include "engine/records/describe.h"

namespace engine {

// Why something can't be used now. The engine doesn't show it; listeners of Ui::Refused do.
struct Reason {
    std::string Text;   // the text's key
    std::string About;  // what the text is about, such as the id of what is missing; may be empty
    RECORD(Reason, Text, About)

    bool operator==(const Reason&) const = default;
    const std::string& ToText() const { return Text; }
};

}  // namespace engine

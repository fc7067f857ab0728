#pragma once

#include <memory>
#include <string>
#include <vector>

#include "save/store/section_provider.h"

namespace game {

struct DecorationData {
    std::string Id;
    bool IsOpen = false;
    bool IsActive = false;
    bool IsNew = false;
    RECORD(DecorationData, Id, IsOpen, IsActive, IsNew)
};

struct DecoratingData {
    bool IsOpen = false;
    std::vector<std::string> NewDecorOrder;
    std::vector<std::shared_ptr<DecorationData>> Decorations;
    RECORD(DecoratingData, IsOpen, NewDecorOrder, Decorations)
};

class DecoratingDataProvider : public SectionProvider<DecoratingData, "Decorating"> {};

}  // namespace game

#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

// Repairs aviaries.
class AviaryCheats final : public CheatSet {
public:
    static void Describe(CheatPage<AviaryCheats>& page);

    void RepairAviary(const std::string& id);
    void RepairAllAviaries();
};

}  // namespace game

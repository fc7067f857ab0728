#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

// Uploads the log and the save, as happens after an error.
class SendLogsCheats final : public CheatSet {
public:
    static void Describe(CheatPage<SendLogsCheats>& page);

    engine::Task<> SendLogs();

private:
    CheatSwitch _sendLogs, _sendWarnings, _sendErrors;
};

}  // namespace game

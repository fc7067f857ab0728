#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

// Uploads the log with the save, as an error does.
class SendLogsCheats final : public CheatSet {
public:
    static void Describe(CheatPage<SendLogsCheats>& page);

    engine::Task<> SendLogs();

private:
    CheatSwitch _sendLogs, _sendWarnings, _sendErrors;
};

}  // namespace game

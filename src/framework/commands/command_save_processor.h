#pragma once

#include "framework/commands/i_command_save_processor.h"
#include "save/store/i_data_saver.h"

namespace game {

// Writes the whole save after a command. The game's own save step only marks its state as changed.
class CommandSaveProcessor final : public ICommandSaveProcessor {
public:
    explicit CommandSaveProcessor(IDataSaver& dataSaver) : _dataSaver(dataSaver) {}

    engine::Task<> SaveAsync() override { return _dataSaver.SaveAsync(); }

private:
    IDataSaver& _dataSaver;
};

}  // namespace game

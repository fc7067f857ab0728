/*
 * Runs one step on the text of a save: parses it, applies the change and writes the result back as
 * text.
 */
#include "migrations/migration_strategy.h"

#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "framework/loggers/i_simple_logger.h"
#include "migrations/old_save.h"

using namespace engine;

namespace game {

std::string MigrationStrategy::Migrate(std::string_view dataChunk) {
    if (Trimmed(dataChunk).empty() || Trimmed(dataChunk) == "null") return std::string(dataChunk);
    OldSave save(dataChunk, _logger);
    // The change worked on the parsed copy, so returning the input text drops whatever it did
    // before it failed.
    if (!_change(save)) return std::string(dataChunk);
    std::string result = save.ToText();
    if (_logger.IsOn(LogLevel::Debug)) {
        _logger.Debug(Format("[{0}->{1}]: Source:{2}", FromVersion(), ToVersion(), dataChunk));
        _logger.Debug(Format("[{0}->{1}]: Result:{2}", FromVersion(), ToVersion(), result));
    }
    return result;
}

}  // namespace game

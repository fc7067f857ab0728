/*
 * Reads a text from the streaming folder. A missing file isn't a failure: it gives an empty text
 * and logs nothing.
 */
#include "framework/assets/streaming_assets.h"

#include "engine/log/log.h"
#include "engine/resources/resources.h"

namespace game {

engine::Task<std::string> LoadStreamingTextAsset(std::string fileName) {
    try {
        co_return engine::Resources::Current().Read("streaming/" + fileName, "").value_or("");
    } catch (...) {
        engine::LogError(engine::DescribeException(std::current_exception()));
        throw;
    }
}

}  // namespace game

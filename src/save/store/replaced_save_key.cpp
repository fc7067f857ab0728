/*
 * Finds the first free number for the copy of a replaced save: with 1 and 2 taken, it gives
 * local_player_save_replaced_3.
 */
#include "save/store/replaced_save_key.h"

#include "engine/strings/format.h"
#include "save/store/i_data_storage.h"
#include "save/store/save_keys.h"

using namespace engine;

namespace game {

Task<std::string> UnusedKeyForReplacedSave(IDataStorage& storage) {
    for (int number = 1;; ++number) {
        std::string key = Format("{0}{1}", kReplacedSaveDataKey, number);
        co_await storage.Load(key);
        // Nothing is reserved: until a text is written there, the next call gives the same key.
        if (!storage.HasKey(key)) co_return key;
    }
}

}  // namespace game

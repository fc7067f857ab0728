#include "save/game_state/save_meta_loader.h"

#include "engine/json/record_json.h"
#include "engine/records/define.h"

DEFINE_RECORD(game::SaveMetaData)

namespace game {

std::string SaveMetaLoader::GetData() { return engine::ToJson(MetaData); }

void SaveMetaLoader::SetData(std::string_view jsonData) { MetaData = engine::FromJson<SaveMetaData>(jsonData); }

}  // namespace game

#include "startup/init_services/basics/config_initializer.h"

#include "framework/utils/config_conventions.h"
#include "save/config/i_config_editor.h"
#include "save/config/i_config_requester.h"
#include "save/config/missing_records.h"
#include "startup/network/i_player_data_download_service.h"

using namespace engine;

namespace game {

Task<> ConfigInitializer::Init() {
    if (IsInitialized()) co_return;
    CloseGaps(_configs.Configs());
    _editor.Load(ConfigSerializer::Serialize(_configs.Configs()), kConfigsTag);
    for (IConfigRequester& requester : _requesters) requester.LoadConfigs();
    MarkInitialized();
}

}  // namespace game

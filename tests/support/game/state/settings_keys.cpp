#include "engine/json/record_json.h"
#include "features/buildings/decorating/decoration.h"
#include "features/buildings/i_decorating_service.h"
#include "save/sections/avatars_data.h"
#include "save/sections/settings_data.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

// {group: the look that it shows}
STATE_KEY("looks", Lasting) {
    const auto& decorating = run.Get<IDecoratingService>();
    Json looks = Json::Object();
    for (const DecorationGroup& group : decorating.DecoratingGroups())
        looks[group.Id] = decorating.GetActiveOrDefaultDecoration(group.Id).Config->Id;
    return looks;
}

STATE_KEY("settings", Lasting) { return Json::Parse(ToJson(*run.Get<SettingsDataProvider>().Data)); }

STATE_KEY("avatars", Lasting) { return Json::Parse(ToJson(*run.Get<AvatarsDataProvider>().Data)); }

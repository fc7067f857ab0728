#include "features/floating/floating_cheats.h"

#include "debug/tools/clock_debug_views.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/floating/floating_service.h"
#include "simulation/time/local_time_service.h"

namespace game {

using namespace engine;

void FloatingCheats::Describe(CheatPage<FloatingCheats>& page) {
    page.Operation("Spawn floating gift", &FloatingCheats::SpawnFloating);
    page.Operation("Spawn floating ad", &FloatingCheats::SpawnFloatingAd);
    page.Operation("Add seconds", &FloatingCheats::AddSeconds, {{"seconds"}});
    page.Switch("Show debug", &FloatingCheats::_debugEnabled, &FloatingCheats::OnDebugToggleChange);
}

void FloatingCheats::SpawnFloating() {
    if (!Service<FloatingService>().SpawnGift()) LogError("No floating gifts come at this level");
}

void FloatingCheats::SpawnFloatingAd() {
    if (!Service<FloatingService>().SpawnAd()) LogError("No floating ads come at this level");
}

void FloatingCheats::AddSeconds(int seconds) {
    Service<FloatingService>().TrySpawnGifts(static_cast<float>(seconds));
    if (!Service<LocalTimeService>().AddTime(seconds))
        LogError(Format("Can't add {0} seconds: the clock can't be shifted that far", seconds));
}

void FloatingCheats::OnDebugToggleChange() { Service<FloatingDebugView>().SetState(_debugEnabled.IsOn); }

}  // namespace game

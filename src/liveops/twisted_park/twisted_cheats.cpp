#include "liveops/twisted_park/twisted_cheats.h"

#include <stdexcept>

#include "engine/log/log.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/map/twisted_border_particles.h"
#include "liveops/twisted_park/map/twisted_island_visual.h"
#include "map/areas/area.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"

namespace game {

using namespace engine;

void TwistedCheats::Describe(CheatPage<TwistedCheats>& page) {
    page.Operation("Unlock next area", &TwistedCheats::UnlockNextArea);
    page.Operation("Heal next area", &TwistedCheats::HealNextArea);
    page.Operation("Lock unhealed areas", &TwistedCheats::CloseUnhealedAreas);
    page.Operation("Disable border particles", &TwistedCheats::DisableBorderParticles);
    page.Operation("Set area border delay", &TwistedCheats::SetAreaBorderDelay, {{"areaIndex", 1001}, {"delay", 1.6f}});
    page.Operation("Add 10 experience", [](TwistedCheats& cheats) { cheats.GiveExperience(10); });
    page.Operation("Add 100 experience", [](TwistedCheats& cheats) { cheats.GiveExperience(100); });
    page.Operation("Add 1000 experience", [](TwistedCheats& cheats) { cheats.GiveExperience(1000); });
    page.Operation("Add experience", &TwistedCheats::GiveExperience, {{"amount"}});
}

void TwistedCheats::Provide(std::string_view currencyId, int amount) {
    IWallet& wallet = Service<IWallet>();
    if (!wallet.HasEnough(currencyId, amount)) wallet.AddCurrency(currencyId, amount);
}

void TwistedCheats::UnlockNextArea() {
    auto& park = Service<ITwistedAreaServiceAdapter>();
    std::shared_ptr<Area> area = park.GetNextAreaToUnlock();
    if (!area) return LogError("No area of the twisted park is left to unlock here");
    const auto* config = dynamic_cast<const TwistedLevelAreaConfig*>(area->Config);
    if (config && config->UnlockResourcesIds) {
        for (size_t i = 0; i < config->UnlockResourcesIds->size(); ++i)
            Provide(config->UnlockResourcesIds->at(i), config->UnlockResourcesValues.at(i));
    }
    park.UnlockNextArea();
}

void TwistedCheats::HealNextArea() {
    auto& park = Service<ITwistedAreaServiceAdapter>();
    Provide(Constants::kHealingItemsCurrency, park.TryGetHealItemsToHealAmount().value_or(0));
    park.TryHealNextArea();
}

Task<> TwistedCheats::CloseUnhealedAreas() { return Service<ITwistedAreaServiceAdapter>().LockUnhealedAreas(); }

void TwistedCheats::DisableBorderParticles() {
    for (auto* line : Scenes::Current().AllComponents<TwistedBorderParticles>(true)) line->SetState(false);
}

void TwistedCheats::SetAreaBorderDelay(int areaIndex, float delay) {
    auto* island = Scenes::Current().FindComponent<TwistedIslandVisual>();
    if (!island) throw std::runtime_error("This map has no twisted park.");
    if (!island->SetBorderDelay(areaIndex, delay)) LogError(Format("Not found area {0}", areaIndex));
}

void TwistedCheats::GiveExperience(int amount) {
    if (auto* event = Service<ParkHealingLiveOpsService>().GetActiveProcessor()) {
        event->AddProgress(amount);
    } else {
        LogError("park processor not found");
    }
}

}  // namespace game

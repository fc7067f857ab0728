/*
 * Chooses the unlock scheme for an area by the unlock type in its config. Types with a price or a
 * source of their own also need the matching config class, which is checked before the scheme is
 * built.
 */
#include "map/areas/unlock_scheme_factory.h"

#include "engine/container/container.h"
#include "engine/strings/format.h"
#include "map/areas/unlock_schemes.h"

namespace game {

using namespace engine;

namespace {

// The type value and the class of the config are set apart from each other, so the cast checks
// that they agree. A Twisted type on a plain LevelAreaConfig throws here, with the area's id in
// the message.
template <class Config>
const Config& AreaConfigAs(const LevelAreaConfig& config) {
    if (const auto* typed = dynamic_cast<const Config*>(&config)) return *typed;
    throw std::invalid_argument(
        Format("{0}: the unlock type {1} needs a {2}", config.Id, config.AreaUnlockType, kTypeKey<Config>.Name()));
}

}  // namespace

std::unique_ptr<IUnlockScheme> CreateUnlockScheme(Container& container, const LevelAreaConfig& config) {
    switch (config.AreaUnlockType) {
        case AreaUnlockType::Resources:
            return container.Build<ResourcesUnlockScheme>(AreaConfigAs<ResourcesLevelAreaConfig>(config));
        case AreaUnlockType::IAP: return container.Build<IAPUnlockScheme>();
        case AreaUnlockType::Twisted:
            return container.Build<TwistedUnlockScheme>(AreaConfigAs<TwistedLevelAreaConfig>(config));
        case AreaUnlockType::TwistedIAP: return container.Build<TwistedIapUnlockScheme>();
        case AreaUnlockType::StaticSource:
            return container.Build<StaticSourceLockedUnlockScheme>(
                AreaConfigAs<StaticSourceLockedLevelAreaConfig>(config));
    }
    // Reached when the value matches no case, as a number outside the enum would.
    throw std::out_of_range(Format("config: {0} has the unknown unlock type {1}", config.Id, config.AreaUnlockType));
}

}  // namespace game

/*
 * Prepares consent, the store and the recording of analytics at launch according to the run's
 * options, and reports decorations, settings, rating and avatars to tests.
 */
#include "engine/device/reports.h"
#include "engine/files/files.h"
#include "engine/json/record_json.h"
#include "engine/strings/format.h"
#include "features/buildings/decorating/decoration.h"
#include "features/buildings/i_decorating_service.h"
#include "save/sections/avatars_data.h"
#include "save/sections/rate_us_data.h"
#include "save/sections/settings_data.h"
#include "services/consent/user_consent_context.h"
#include "services/device/links.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

AT_LAUNCH("consent") {
    if (run.Options().AsksConsent) return;
    try {
        // Consent is given ahead unless the run wants to be asked.
        run.Get<UserConsentContext>().SetGdprConsent(true);
    } catch (const FileError&) {
        // This happens in a test of a full disk, which has had a start before.
    }
}

AT_LAUNCH("a store") {
    // The settings are handed out as const, so the platform is changed in place through a cast.
    if (run.Options().HasStore) const_cast<LinkSettings&>(run.Get<LinkSettings>()).Platform = StorePlatform::Android;
}

AT_LAUNCH("global analytics parameters") {
    if (run.Options().KeepsGlobalParameters) return;
    run.Get<RecordedReports>().Recording.Add([](RecordedReports::Report& report) {
        constexpr std::string_view kFirstGlobal = "days";
        Json::Object own;
        for (auto& [key, value] : report.Parameters) {
            // Global parameters follow a report's own, beginning with "days", so everything from
            // there on is dropped: item, price, days, level becomes item, price. This relies on
            // that order.
            if (key == kFirstGlobal) break;
            own.TryAdd(key, std::move(value));
        }
        report.Parameters = std::move(own);
    });
}

// {group: the visible look}
STATE_KEY("looks", Lasting) {
    const auto& decorating = run.Get<IDecoratingService>();
    Json looks = Json::Object();
    // A group without an active decoration shows its default one, so each group has an entry.
    for (const DecorationGroup& group : decorating.DecoratingGroups())
        looks[group.Id] = decorating.GetActiveOrDefaultDecoration(group.Id).Config->Id;
    return looks;
}

// Written to text and parsed again, which gives tests an object with fields instead of one long
// string.
STATE_KEY("settings", Lasting) { return Json::Parse(ToJson(*run.Get<SettingsDataProvider>().Data)); }

STATE_KEY("rating", Lasting) { return ToText(run.Get<RateUsDataProvider>().Data->Status); }

STATE_KEY("avatars", Lasting) { return Json::Parse(ToJson(*run.Get<AvatarsDataProvider>().Data)); }

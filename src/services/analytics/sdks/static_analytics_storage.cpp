/*
 * Keeps recent analytics events in memory as JSON texts. ReportEvent puts the name, a timestamp
 * and the parameters into one object and hands its text to StaticStorage, which removes the oldest
 * entry when it is over its capacity.
 */
#include "services/analytics/sdks/static_analytics_storage.h"

#include <algorithm>
#include <stdexcept>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/time/format_time.h"
#include "engine/time/world_clock.h"
#include "services/device/sdk_settings.h"

namespace game {

using namespace engine;

namespace {

// "2026-01-01T13:00:00.0000000+01:00"
std::string Timestamp() {
    const DateTime local = LocalNow();
    // The offset from UTC in minutes: 13:00 here and 12:00 in UTC give 60, written as "+01:00".
    // For -330 the sign is written once and the absolute value gives "-05:30".
    const auto minutes = static_cast<int>((local.Ticks() - local.ToUtc().Ticks()) / TimeSpan::kTicksPerMinute);
    return Format("{0}{1}{2:00}:{3:00}", FormatTime(local, "yyyy-MM-dd'T'HH:mm:ss.fffffff"), minutes < 0 ? "-" : "+",
                  std::abs(minutes) / 60, std::abs(minutes) % 60);
}

}  // namespace

// A negative capacity would become a huge number as size_t, so it is raised to 0. Then no event is
// kept.
StaticStorage::StaticStorage(const SdkSettings& settings) : _capacity(std::max(settings.capacity, 0)) {}

void StaticStorage::AddEvent(std::string eventString) {
    _events.push_back(std::move(eventString));
    // The count never goes down. With a capacity of 2, the third event and each later one remove
    // one entry, so the size stays 2.
    if (++_count <= _capacity) return;
    _events.pop_front();
    LogWarning(Format("[{0}] Capacity exceeded: {1}/{2}", "StaticStorage", _count, _capacity));
}

void StaticAnalyticsStorage::ReportEvent(const std::string& message, const AnalyticsParameters& parameters, bool) {
    AnalyticsParameters event{{"EventName", message}, {"timestamp", Timestamp()}};
    for (const auto& [key, value] : parameters) {
        if (!event.TryAdd(key, value)) throw std::invalid_argument("the key " + key + " is there twice");
    }
    _storage.AddEvent(Json(std::move(event)).ToText());
}

}  // namespace game

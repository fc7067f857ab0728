/*
 * Stands in for the report services by noting which channels were started and what was sent, or by
 * throwing when Fails is set.
 */
#include "engine/device/reports.h"

#include <algorithm>
#include <stdexcept>

namespace engine {

void RecordedReports::Start(ReportChannel channel) {
    if (Fails) throw std::runtime_error("the report service can't be started");
    Started.push_back(channel);
}

bool RecordedReports::IsStarted(ReportChannel channel) const { return std::ranges::count(Started, channel) > 0; }

void RecordedReports::Send(ReportChannel channel, std::string name, Json::Object parameters) {
    if (Fails) throw std::runtime_error("the report service refuses \"" + name + "\"");
    // With a limit of 100, the 101st report first removes the oldest 50, which leaves 51.
    if (Sent.size() >= MostKept) Sent.erase(Sent.begin(), Sent.end() - static_cast<ptrdiff_t>(MostKept / 2));
    Sent.push_back({channel, std::move(name), std::move(parameters)});
    Recording(Sent.back());
}

}  // namespace engine

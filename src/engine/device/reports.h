#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/device/answer.h"
#include "engine/events/event.h"
#include "engine/json/json.h"
#include "engine/tasks/task.h"

namespace engine {

// The services that collect reports.
enum class ReportChannel { Events, AppAnalytics, Attribution, Crashes };

// The external services that collect events and errors.
class IReports {
public:
    struct Settings {
        std::string Key;
        std::string UserId;
        bool TracksLocation = false;
        int SessionTimeout = 0;  // seconds
        bool AreExceptionsFatal = false;
    };

    virtual ~IReports() = default;

    Settings& Setup(ReportChannel channel) { return _setups[static_cast<size_t>(channel)]; }

    // Checks the parts of the platform that the service needs, and repairs them if it can. 0 means that it can run.
    virtual Task<int> CheckDependencies(ReportChannel channel) = 0;
    virtual void Start(ReportChannel channel) = 0;
    virtual bool IsStarted(ReportChannel channel) const = 0;
    virtual void Send(ReportChannel channel, std::string name, Json::Object parameters) = 0;
    // Sends everything that it has collected.
    virtual void Flush(ReportChannel channel) = 0;

private:
    std::array<Settings, 4> _setups;
};

// Keeps the latest reports in memory. Nothing leaves the machine.
class RecordedReports : public IReports {
public:
    struct Report {
        ReportChannel Channel;
        std::string Name;
        Json::Object Parameters;
    };

    // When there are this many, the older half is deleted.
    size_t MostKept = 100;
    std::vector<ReportChannel> Started;
    std::vector<Report> Sent;
    int Flushes = 0;
    // Raised before a report is kept. A listener may shorten it.
    Event<Report&> Recording;

    Answer<int> Dependencies{0};
    // Start and Send then throw.
    bool Fails = false;

    Task<int> CheckDependencies(ReportChannel) override { return Dependencies.Ask(); }
    void Start(ReportChannel channel) override;
    bool IsStarted(ReportChannel channel) const override;
    void Send(ReportChannel channel, std::string name, Json::Object parameters) override;
    void Flush(ReportChannel) override { ++Flushes; }
};

}  // namespace engine

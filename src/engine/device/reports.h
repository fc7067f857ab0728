#pragma once

#include <string>
#include <vector>

#include "engine/json/json.h"

namespace engine {

// Who is told what happens in the game.
enum class ReportChannel { Events, AppAnalytics, Attribution, Crashes };

// The services outside that collect events and errors.
class IReports {
public:
    virtual ~IReports() = default;
    virtual void Start(ReportChannel channel) = 0;
    virtual void Send(ReportChannel channel, std::string name, Json::Object parameters) = 0;
};

// Keeps the latest reports in memory. Nothing leaves the machine.
class RecordedReports : public IReports {
public:
    struct Report {
        ReportChannel Channel;
        std::string Name;
        Json::Object Parameters;
    };

    // With this many, the older half is forgotten.
    size_t MostKept = 100;
    std::vector<ReportChannel> Started;
    std::vector<Report> Sent;
    // Every call then throws.
    bool Fails = false;

    void Start(ReportChannel channel) override;
    void Send(ReportChannel channel, std::string name, Json::Object parameters) override;
};

}  // namespace engine

#pragma once

#include "engine/scene/ref.h"

namespace game {

class DovoredoVaruProcessor;
class IWallet;
struct MainLiveOpsContext;

// Reports every change of the event's two currencies, and each new level on the track of rewards.
class DovoredoVaruAnalyticsHandler final : public engine::Tracked {
public:
    DovoredoVaruAnalyticsHandler(const DovoredoVaruProcessor& luck, MainLiveOpsContext& game);

private:
    void OnLogsChanged();
    void Report(std::string_view name, const char* currencyId, int& last);

    const DovoredoVaruProcessor& _luck;
    MainLiveOpsContext& _game;
    int _lastLevel, _lastLogs, _lastTokens;
};

}  // namespace game

#pragma once

#include <string>

#include "engine/scene/ref.h"

namespace game {

struct MainLiveOpsConfig;
struct MainLiveOpsContext;

// Keeps the amount of a currency as the score of this run. It does nothing for an event without a RecordID.
class MainLiveOpsRecordHandler final : public engine::Tracked {
public:
    MainLiveOpsRecordHandler(const MainLiveOpsConfig& config, MainLiveOpsContext& game, std::string currencyID);

    void TryShowRecord();

private:
    const MainLiveOpsConfig& _config;
    MainLiveOpsContext& _game;
};

}  // namespace game

#pragma once

#include "board/board_fixture.h"
#include "board/merging/i_merge_service.h"
#include "board/removing/removing_mode_system.h"
#include "board/sorting/i_entity_sorting_service.h"
#include "save/sections/quests_data.h"
#include "save/wallet/i_wallet.h"

inline void UnlockMagnets(GameRun& run) {
    run.Get<game::QuestsDataProvider>().Data.GetOrCreate().ProgressData.FinishedQuestIDs.push_back("q_10_magnet");
}

class ToolsTest : public BoardTest {
protected:
    int Count(std::string_view id) {
        return std::ranges::count_if(State().Entities,
                                     [id](const auto& entity) { return entity->Id() == id && entity->IsAvailable(); });
    }
    bool HasSent(std::string_view event, std::string_view text) {
        return std::ranges::any_of(EventsOf(Game, event),
                                   [text](const auto& sent) { return sent.find(text) != sent.npos; });
    }
};

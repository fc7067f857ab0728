/*
 * Init passes control to the news and Release to the sequence service; both finish without
 * suspending.
 */
#include "startup/init_services/features/game_sequence_initializer.h"

#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/news.h"

using namespace engine;

namespace game {

Task<> GameSequenceInitializer::Init() {
    _news.TellOfTheRest();
    co_return;
}

Task<> GameSequenceInitializer::Release() {
    _sequence.Clear();
    co_return;
}

}  // namespace game

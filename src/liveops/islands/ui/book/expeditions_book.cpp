/*
 * Shows the book window and hands it a Ref to the travel window, with an empty second argument, so
 * no expedition is named.
 */
#include "liveops/islands/ui/book/expeditions_book.h"

#include "liveops/islands/ui/book/expeditions_book_view_model.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

void ExpeditionsBook::Open(UiWindowBase& travelWindow) {
    _ui.ShowWindow<ExpeditionsBookViewModel>(
        [travel = Ref(travelWindow)](ExpeditionsBookViewModel& book) { book.Init(travel, {}); });
}

}  // namespace game

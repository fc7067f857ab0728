/*
 * Lets callers open the book through an interface; the UI service is borrowed and must outlive it.
 */
#pragma once

#include "liveops/islands/i_expeditions_book.h"

namespace game {

class UIService;

class ExpeditionsBook final : public IExpeditionsBook {
public:
    explicit ExpeditionsBook(UIService& ui) : _ui(ui) {}
    void Open(UiWindowBase& travelWindow) override;

private:
    UIService& _ui;
};

}  // namespace game

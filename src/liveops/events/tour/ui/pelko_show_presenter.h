/*
 * Declares the tour's presenter, the UI side of IPelkoShowPresenter. It keeps references to the
 * services given to its constructor, so they must outlive it.
 */
#pragma once

#include <string>

#include "liveops/events/tour/i_pelko_show_presenter.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameAction;
class IConfigManager;
class News;
class ShownWallet;
class UIAnimationsManager;
class UIService;

class PelkoShowPresenter final : public IPelkoShowPresenter {
public:
    PelkoShowPresenter(UIService& ui, UIAnimationsManager& flights, const IConfigManager& configs, ShownWallet& wallet,
                       News& news);

    void OpenWindow(const std::string& id) override;
    void ShowPoints(const EntityPtr& source, int points) override;
    void ShowFinish(const std::string& stepId, std::shared_ptr<RewardObject> items) override;

private:
    // Shared by the live finish and the one told after a restart; items may be null, and so may
    // the result when the step is unknown.
    std::shared_ptr<GameAction> QueueFinish(const std::string& stepId, std::shared_ptr<RewardObject> items);

    UIService& _ui;
    UIAnimationsManager& _flights;
    const IConfigManager& _configs;
    ShownWallet& _wallet;
    News& _news;
};

}  // namespace game

#pragma once

#include <string>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "engine/scene/ref.h"
#include "framework/routes/i_app_router.h"

namespace game {

class BaseController;

// There is one router for the whole run. Controllers are added and removed with their scene.
class AppRouter final : public IAppRouter, public engine::Tracked {
public:
    using IAppRouter::Run;
    engine::Task<> Run(AppPath path) override;
    engine::Task<> Run(ActionResult result) override;
    engine::Task<> Run(std::function<ActionResult()> makeResult) override;

    // Throws when there is a controller of that name already.
    void RegisterController(BaseController& controller);
    void UnregisterController(const BaseController& controller);

    // All actions of the present controllers, such as "EntityController/Move(int x,int y)".
    std::vector<std::string> FindAllRoutes() const;

private:
    engine::Task<ActionResult> CallAction(std::shared_ptr<const ActionContext> context);

    engine::OrderedMap<std::string, BaseController*> _routes;
};

}  // namespace game

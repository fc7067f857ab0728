/*
 * Notes each path it is asked to run, one per line and in call order, and finishes at once; action
 * results leave no note.
 */
#pragma once

#include <string>

#include "framework/routes/i_app_router.h"

struct NotingRouter : game::IAppRouter {
    std::string Routes;
    engine::Task<> Run(game::AppPath path) override { return Routes += path.ToText() + "\n", engine::DoneTask(); }
    engine::Task<> Run(game::ActionResult) override { return engine::DoneTask(); }
    engine::Task<> Run(std::function<game::ActionResult()>) override { return engine::DoneTask(); }
};

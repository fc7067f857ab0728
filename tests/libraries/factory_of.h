#pragma once

#include "support/commands/command_runner.h"

// Creates commands with one shared argument, and counts them.
template <class Command, class Argument>
struct FactoryOf : game::support::ICommandFactory<Command> {
    std::unique_ptr<Command> Create() override { return ++Made, std::make_unique<Command>(Shared); }

    Argument Shared{};
    int Made = 0;
};

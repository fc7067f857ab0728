/*
 * Separates each change of the rating state into a record with its data and a handler that writes
 * it to the saved section. RateUsService sends the records: Cooldown when the prompt opens, Rated
 * when the store link has opened, and a reset when the cooldown ends or a new version allows
 * another question.
 */
#pragma once

#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "engine/time/date_time.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class RateUsDataProvider;
struct CommandContext;

struct ResetRateUsStateCommand {
    RECORD(ResetRateUsStateCommand)
};

struct SetRateUsCooldownStateCommand {
    // A point in time, not a duration. The sender adds the configured cooldown to the current
    // time.
    engine::DateTime EndCooldown;

    RECORD(SetRateUsCooldownStateCommand, EndCooldown)
};

struct SetRateUsRatedStateCommand {
    RECORD(SetRateUsRatedStateCommand)
};

class ResetRateUsStateCommandHandler final : public ICommandHandler<ResetRateUsStateCommand> {
public:
    explicit ResetRateUsStateCommandHandler(RateUsDataProvider& section) : _section(section) {}

    engine::Task<> Process(ResetRateUsStateCommand&, const CommandContext&) override;

private:
    // Held by reference, so the section must outlive the handler.
    RateUsDataProvider& _section;
};

class SetRateUsCooldownCommandHandler final : public ICommandHandler<SetRateUsCooldownStateCommand> {
public:
    explicit SetRateUsCooldownCommandHandler(RateUsDataProvider& section) : _section(section) {}

    engine::Task<> Process(SetRateUsCooldownStateCommand& command, const CommandContext&) override;

private:
    RateUsDataProvider& _section;
};

class SetRateUsRatedStateCommandHandler final : public ICommandHandler<SetRateUsRatedStateCommand> {
public:
    explicit SetRateUsRatedStateCommandHandler(RateUsDataProvider& section) : _section(section) {}

    engine::Task<> Process(SetRateUsRatedStateCommand&, const CommandContext&) override;

private:
    RateUsDataProvider& _section;
};

}  // namespace game

#pragma once

#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>

#include "engine/memory/blocks.h"
#include "engine/records/value_type.h"

namespace game {

// A command of any class, kept alive while it runs.
class HeldCommand : public engine::Pooled {
public:
    virtual ~HeldCommand() = default;

    virtual const engine::RecordType& Type() const = 0;
    virtual void* Record() const = 0;

    // "MergeCommand"
    std::string_view Name() const { return Type().Name; }
    // The members of its RECORD line with their present values.
    std::string ToJson() const;
    // Text for an error report, from the command's own FailureContext() if it has one. Otherwise empty.
    virtual std::string FailureContext() const = 0;
};

namespace detail {

template <class T>
std::string FailureContextOf(const T& command) {
    if constexpr (requires { command.FailureContext(); }) return command.FailureContext();
    return {};
}

template <class T>
struct HeldCommandOf final : HeldCommand {
    template <class Given>
    explicit HeldCommandOf(Given&& command) : Command(std::forward<Given>(command)) {}
    const engine::RecordType& Type() const override { return engine::RecordOf<T>::Get(); }
    void* Record() const override { return &Command; }
    std::string FailureContext() const override { return FailureContextOf(Command); }
    mutable T Command;
};

template <class T>
struct HeldCommandOf<std::shared_ptr<T>> final : HeldCommand {
    explicit HeldCommandOf(std::shared_ptr<T> command) : Command(std::move(command)) {
        if (!Command) throw std::invalid_argument("there is no command to execute");
    }
    const engine::RecordType& Type() const override { return engine::RecordOf<T>::Get(); }
    void* Record() const override { return Command.get(); }
    std::string FailureContext() const override { return FailureContextOf(*Command); }
    std::shared_ptr<T> Command;
};

}  // namespace detail

template <class T>
std::unique_ptr<HeldCommand> HoldCommand(T&& command) {
    return std::unique_ptr<HeldCommand>(new detail::HeldCommandOf<std::remove_cvref_t<T>>(std::forward<T>(command)));
}

}  // namespace game

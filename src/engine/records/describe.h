#pragma once

#include <cstdint>
#include <span>
#include <string_view>

// One line describes a record: its members by name, in the order in which they are stored.
//
//     struct RewardEntry {
//         std::string Id;
//         int Amount = 0;
//         RECORD(RewardEntry, Id, Amount)
//     };
//     struct ExtendedRewardEntry : RewardEntry {
//         int MaxAmount = 0;
//         RECORD_FROM(RewardEntry, ExtendedRewardEntry, MaxAmount)
//     };
//
// A member that is not listed is not stored: back references, views and services stay out this way.
// One source file per record family then makes the records known: DEFINE_RECORD(RewardEntry) (define.h).
// Saves, configs, logs, templates and settings all read this same description. It costs next to nothing in a header.

#define RECORD(Type, ...)                                 \
public:                                                   \
    using DescribedBase = void;                           \
    template <class Visitor>                              \
    static void DescribeMembers(Visitor&& visit) {        \
        using Self [[maybe_unused]] = Type;               \
        (void)visit;                                      \
        ENGINE_FOR_EACH(ENGINE_VISIT_MEMBER, __VA_ARGS__) \
    }

#define RECORD_FROM(Base, Type, ...)                      \
public:                                                   \
    using DescribedBase = Base;                           \
    template <class Visitor>                              \
    static void DescribeMembers(Visitor&& visit) {        \
        using Self [[maybe_unused]] = Type;               \
        (void)visit;                                      \
        ENGINE_FOR_EACH(ENGINE_VISIT_MEMBER, __VA_ARGS__) \
    }

// To be used after the enumeration, in its own namespace: ENUM_NAMES(Direction, Up, Down)
#define ENUM_NAMES(Enum, ...)                                                                           \
    inline std::span<const ::engine::EnumName> DescribeEnum(Enum) {                                     \
        using Self [[maybe_unused]] = Enum;                                                             \
        static constexpr ::engine::EnumName names[] = {ENGINE_FOR_EACH(ENGINE_ENUM_NAME, __VA_ARGS__)}; \
        return names;                                                                                   \
    }

namespace engine {

struct EnumName {
    std::string_view Name;
    int64_t Value;
};

}  // namespace engine

#define ENGINE_VISIT_MEMBER(member) visit(#member, &Self::member);
#define ENGINE_ENUM_NAME(name) ::engine::EnumName{#name, static_cast<int64_t>(Self::name)},

// Calls macro(x) for each of up to 256 arguments.
#define ENGINE_PARENS ()
#define ENGINE_EXPAND(...) ENGINE_EXPAND3(ENGINE_EXPAND3(ENGINE_EXPAND3(ENGINE_EXPAND3(__VA_ARGS__))))
#define ENGINE_EXPAND3(...) ENGINE_EXPAND2(ENGINE_EXPAND2(ENGINE_EXPAND2(ENGINE_EXPAND2(__VA_ARGS__))))
#define ENGINE_EXPAND2(...) ENGINE_EXPAND1(ENGINE_EXPAND1(ENGINE_EXPAND1(ENGINE_EXPAND1(__VA_ARGS__))))
#define ENGINE_EXPAND1(...) ENGINE_EXPAND0(ENGINE_EXPAND0(ENGINE_EXPAND0(ENGINE_EXPAND0(__VA_ARGS__))))
#define ENGINE_EXPAND0(...) __VA_ARGS__
#define ENGINE_FOR_EACH(macro, ...) __VA_OPT__(ENGINE_EXPAND(ENGINE_FOR_EACH_STEP(macro, __VA_ARGS__)))
#define ENGINE_FOR_EACH_STEP(macro, first, ...) \
    macro(first) __VA_OPT__(ENGINE_FOR_EACH_AGAIN ENGINE_PARENS(macro, __VA_ARGS__))
#define ENGINE_FOR_EACH_AGAIN() ENGINE_FOR_EACH_STEP

/*
 * Carries the outcome of an operation as a success flag and a message, with or without a value.
 * The form without a value holds the flag and message itself; the general template wraps one of
 * those and puts a T beside it, forwarding its questions to the wrapped part. Equality compares
 * all the fields, and the hash at the end is built from the same ones, so equal results hash alike
 * if T's own hash agrees with its ==.
 */
#pragma once

#include <functional>
#include <string>
#include <tuple>
#include <utility>

#include "engine/strings/format.h"

namespace game {

// The result of an operation that may fail without throwing: OperationResult<>, or OperationResult<T> with a value.
// Only results of the same type can be compared.
template <class T = void>
class OperationResult;

// Must be defined before the general template, which has a member of this type and so needs it
// complete.
template <>
class OperationResult<void> {
public:
    OperationResult(bool success, std::string message) : _isSuccess(success), _message(std::move(message)) {}
    static OperationResult Success() { return {true, ""}; }
    static OperationResult Failure(std::string message) { return {false, std::move(message)}; }

    bool IsSuccess() const { return _isSuccess; }
    bool IsFailure() const { return !_isSuccess; }
    const std::string& Message() const { return _message; }
    // auto [success, failure, message] = result.Deconstruct();
    std::tuple<bool, bool, std::string> Deconstruct() const { return {IsSuccess(), IsFailure(), _message}; }

    bool operator==(const OperationResult&) const = default;
    std::string ToText() const { return engine::Format("IsSuccess: {0}, Message: {1}", _isSuccess, _message); }

private:
    bool _isSuccess;
    std::string _message;
};

template <class T>
class OperationResult {
public:
    // Stands for success, with an empty message. Being explicit, it keeps a plain T from turning
    // into a result unnoticed.
    explicit OperationResult(T result) : OperationResult(std::move(result), true, "") {}
    // A failure also goes through here, so its caller must supply some T even when there is no
    // meaningful value.
    OperationResult(T result, bool success, std::string message)
        : _outcome(success, std::move(message)), _result(std::move(result)) {}

    bool IsSuccess() const { return _outcome.IsSuccess(); }
    bool IsFailure() const { return _outcome.IsFailure(); }
    const std::string& Message() const { return _outcome.Message(); }
    const T& Result() const { return _result; }
    // The result without its value.
    const OperationResult<>& Outcome() const { return _outcome; }
    std::tuple<bool, bool, std::string, T> Deconstruct() const {
        return {IsSuccess(), IsFailure(), Message(), _result};
    }

    bool operator==(const OperationResult&) const = default;
    std::string ToText() const {
        return engine::Format("OperationResult {{ IsSuccess = {0}, Message = {1}, Result = {2} }}", IsSuccess(),
                              Message(), _result);
    }

private:
    OperationResult<> _outcome;
    // Set on failure too; check IsSuccess() before relying on it.
    T _result;
};

}  // namespace game

template <class T>
struct std::hash<game::OperationResult<T>> {
    size_t operator()(const game::OperationResult<T>& result) const {
        // Doubling frees the lowest bit for the flag: a message hash of 5 gives 11 for success and
        // 10 for failure.
        size_t hash = std::hash<std::string>()(result.Message()) * 2 + result.IsSuccess();
        // Dropped at compile time for void, which has no Result() to hash.
        if constexpr (!std::is_void_v<T>) hash = hash * 31 + std::hash<T>()(result.Result());
        return hash;
    }
};

#pragma once

#include "support/async/async_awaiter.h"

namespace game::support {

// Awaits an operation of the engine and converts its outcome into a result.
template <class TOperation, class TOperationResult>
class AsyncOperationTask : public IAwaitable<TOperationResult> {
public:
    AsyncAwaiter<TOperationResult> GetAwaiter() const final {
        return AsyncAwaiter<TOperationResult>(Await(_operation, _getResult));
    }

protected:
    // A function pointer and not a virtual function, since an await may outlive this object.
    using GetResult = TOperationResult (*)(const TOperation&);

    AsyncOperationTask(engine::Task<TOperation> operation, GetResult getResult)
        : _operation(std::move(operation)), _getResult(getResult) {}

private:
    static engine::Task<TOperationResult> Await(engine::Task<TOperation> operation, GetResult getResult) {
        TOperation finished = co_await operation;
        co_return getResult(finished);
    }

    engine::Task<TOperation> _operation;
    GetResult _getResult;
};

// The asset that a request has loaded, as a T. Null when there is none. Logs an error when it is of another class.
template <class T, class TAsset>
class ResourceRequestTask final : public AsyncOperationTask<TAsset*, T*> {
public:
    explicit ResourceRequestTask(engine::Task<TAsset*> request)
        : AsyncOperationTask<TAsset*, T*>(
              std::move(request), [](TAsset* const& asset) { return asset ? &dynamic_cast<T&>(*asset) : nullptr; }) {}
};

template <class T, class TAsset>
ResourceRequestTask<T, TAsset> ToTask(engine::Task<TAsset*> request) {
    return ResourceRequestTask<T, TAsset>(std::move(request));
}

}  // namespace game::support

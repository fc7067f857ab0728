#pragma once

#include "engine/tasks/cancel.h"
#include "engine/tasks/task.h"
#include "support/operations/operation_result.h"

namespace game {

// A part of the application that needs time to initialize, and reports whether that succeeded.
template <class T = void>
class IAsyncUnit {
public:
    virtual ~IAsyncUnit() = default;
    virtual engine::Task<OperationResult<T>> InitializeAsync(engine::CancelToken token) = 0;
};

// The same for a single piece of work.
template <class T = void>
class IAsyncOperation {
public:
    virtual ~IAsyncOperation() = default;
    virtual engine::Task<OperationResult<T>> InitializeAsync(engine::CancelToken token) = 0;
};

}  // namespace game

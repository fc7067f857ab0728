/*
 * Builds signals and listeners for changed models on the general ones. The signal passes a pointer
 * to the model, while the listener here drops it and runs a callback without arguments.
 */
#pragma once

#include "support/signals/signal_listener.h"

namespace game::support {

// Carries the model that has changed, or null.
template <class TModel>
class IModelUpdatedSignal : public virtual ISignal<TModel*> {};

// Both bases inherit ISignal virtually, so they share one such base and Signal's Subscribe and
// Raise serve the model interface too.
template <class TModel>
class ModelUpdatedSignal : public Signal<TModel*>, public IModelUpdatedSignal<TModel> {
public:
    using Signal<TModel*>::Signal;
};

// For listeners that don't need to know which model it was.
template <class TModel>
class ModelUpdatedSignalListener final : public SignalListener<TModel*> {
public:
    ModelUpdatedSignalListener(IModelUpdatedSignal<TModel>& signal, std::function<void()> callback, int priority = 0)
        : SignalListener<TModel*>(
              signal,
              [callback = std::move(callback)](TModel*) {
                  // The lambda around it is never empty, so SignalHandler's own check can't catch
                  // an empty callback, and calling that would throw.
                  if (callback) callback();
              },
              priority) {}
};

template <class TModel>
[[nodiscard]] std::shared_ptr<engine::IDisposable> TrackChanges(IModelUpdatedSignal<TModel>& signal,
                                                                std::function<void()> callback, int priority = 0) {
    return std::make_shared<ModelUpdatedSignalListener<TModel>>(signal, std::move(callback), priority);
}

}  // namespace game::support

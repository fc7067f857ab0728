#pragma once

#include "features/production/processors/worked_source_processor.h"

namespace game {

// Gives level after level, and rests after the last one. The rest begins by itself and takes no worker.
class TwistedSourceGeneratorProcessor final : public WorkedSourceProcessor {
public:
    using WorkedSourceProcessor::WorkedSourceProcessor;

    engine::Task<> ProcessFinish(EntityPtr entity) override;

private:
    bool NeedsWorker(const GameEntity& entity) const override;
};

}  // namespace game

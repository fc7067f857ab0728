#pragma once

#include "features/production/processors/worked_source_processor.h"

namespace game {

// Has several levels, and rests after the last one. The rest starts by itself, and needs no worker.
class TwistedSourceGeneratorProcessor final : public WorkedSourceProcessor {
public:
    using WorkedSourceProcessor::WorkedSourceProcessor;

    engine::Task<> ProcessFinish(EntityPtr entity) override;

private:
    bool NeedsWorker(const GameEntity& entity) const override;
};

}  // namespace game

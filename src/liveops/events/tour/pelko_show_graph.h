#pragma once

#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/events/event.h"

namespace game {

struct PelkoShowStepConfig;

enum class RoadElementStatus { Unavailable, Available, Current, Completed, Hided };

class PelkoShowStep {
public:
    explicit PelkoShowStep(const PelkoShowStepConfig& config) : Config(config) {}

    const PelkoShowStepConfig& Config;
    std::vector<PelkoShowStep*> PreviousSteps, NextSteps;
    int DistanceToFinish = 0;  // in fuel
    int NestingLevel = 0;      // how many forks lead to this step without having joined again
    bool StageFirstStep = false, StageLastStep = false;
    engine::Event<RoadElementStatus> OnStatusChanged;

    const std::string& Id() const;
    RoadElementStatus Status() const { return _status; }
    void SetStatus(RoadElementStatus status);

private:
    RoadElementStatus _status = RoadElementStatus::Unavailable;
};

// The road of the show, with its forks. Nothing of it is saved: InitGraph restores it from the player's record.
class PelkoShowGraph {
public:
    struct PelkoShowMoveResult {
        bool IsSuccess = false;
        bool AddToSelected = false;  // the player has chosen a branch with this move
    };
    using StepIds = std::span<const std::string>;

    // Throws for an id that comes twice or is unknown, and for a road that runs in a circle.
    static PelkoShowGraph ConstructGraph(std::span<const PelkoShowStepConfig* const> configs);

    std::vector<std::unique_ptr<PelkoShowStep>> Steps;  // in the order of their configs
    PelkoShowStep* Current = nullptr;                   // null before InitGraph
    PelkoShowStep* LastStep = nullptr;

    // Null for an unknown id. All other functions that take an id throw for one.
    PelkoShowStep* Find(std::string_view id) const;
    PelkoShowStep& Get(std::string_view id) const;
    // The branches that lead to this step, taken from those that were selected.
    std::vector<std::string> BranchesTo(std::string_view id, StepIds selected) const;
    void InitGraph(std::string_view currentId, StepIds selected, bool hasFuel);
    // Call this for a new run.
    void Reset();
    bool CanMoveTo(std::string_view id) const;
    PelkoShowMoveResult TryMoveTo(std::string_view id);
    void UpdateNextNodes(bool hasFuel);
    // The step that this much fuel reaches.
    const PelkoShowStep& FindElementOnDistance(int distance) const;
    static int CalculateStepsCount(const PelkoShowStep& start, const PelkoShowStep& end, StepIds selected);
    static const PelkoShowStep& FindStageFirstStep(const PelkoShowStep& step);

private:
    void RejectCircles() const;
    void MarkTheWayBehind(StepIds selected);
    void MeasureDistances();
};

}  // namespace game

#pragma once

#include <span>
#include <string>
#include <vector>

#include "engine/scene/template.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

struct TrackPrize {
    int Points = 0;  // that reach it
    std::string Icon;
    int Amount = 1;
    bool IsClaimed = false;
};

// One prize on a PrizeTrack.
class TrackPrizeViewModel : public ViewModelBehaviour {
public:
    int Points = 0;
    std::string Icon;
    int Amount = 0;
    bool IsClaimed = false;
    bool CanClaim = false;
    engine::Event<> Chosen;

    void SetData(const TrackPrize& prize, bool isReached);
    void Choose() { Chosen(); }

    BOUND(Points, Icon, Amount, IsClaimed, CanClaim, Choose)
    RECORD_FROM(ViewModelBehaviour, TrackPrizeViewModel)
};

// A bar with prizes at even steps, whatever their points. Its template is ui/track.
class PrizeTrack : public ViewModelBehaviour {
public:
    engine::Property<int> TrackPoints{this};
    engine::Property<float> TrackFill{this};
    // With the prize's index, whatever its state.
    engine::Event<int> PrizeClicked;

    // The prizes by rising points.
    void Show(std::span<const TrackPrize> prizes, int points);
    // Where a prize's flight starts.
    engine::Object& PrizeObject(int index) const { return _prizes.at(index)->Owner(); }

    BOUND(TrackPoints, TrackFill, PrizeClicked)
    RECORD_FROM(ViewModelBehaviour, PrizeTrack, _prizeTemplate, _prizesParent)

private:
    void AddPrize();

    engine::TemplateRef _prizeTemplate;
    engine::Ref<engine::Object> _prizesParent;
    std::vector<engine::Ref<TrackPrizeViewModel>> _prizes;
};

}  // namespace game

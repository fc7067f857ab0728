#pragma once

#include "engine/records/describe.h"

// One line names what templates may bind to (see bind.h). It stands beside RECORD_FROM, and DEFINE_COMPONENT does the
// rest:
//
//     class PlayerViewModel : public ViewModelBehaviour {
//     public:
//         engine::Property<int> Level{this};          // notifies when it changes
//         engine::ObservableList<PerkViewModel> Perks;
//         float Progress() const;                     // computed: OnPropertyChanged("Progress") tells of a change
//         engine::Task<> Claim();                     // a method with no argument or one
//
//         BOUND(Level, Perks, Progress, Claim)
//         RECORD_FROM(ViewModelBehaviour, PlayerViewModel)
//     };
//
// Plain members and events may be listed too. Name() can be written where SetName() stands beside it. The members of
// base classes count; of equal names the most derived wins.
#define BOUND(...)                                       \
public:                                                  \
    void BoundHere();                                    \
    template <class Self, class Visitor>                 \
    static void DescribeBound(Visitor& visit) {          \
        ENGINE_FOR_EACH(ENGINE_VISIT_BOUND, __VA_ARGS__) \
    }

#define ENGINE_VISIT_BOUND(member)     \
    visit.template Add<&Self::member>( \
        #member,                       \
        [](auto& self, auto&& value) -> decltype(void(self.Set##member(value))) { self.Set##member(value); });

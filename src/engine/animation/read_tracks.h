#pragma once

namespace engine {

class AuthoredElement;
struct AnimatorData;
struct AnimatorState;

// Adds what a Move, Scale, Rotate, Fade, Tint, Active or Set element animates to a state, and its channels to the data.
void ReadTracks(const AuthoredElement& element, AnimatorState& state, AnimatorData& data);

}  // namespace engine

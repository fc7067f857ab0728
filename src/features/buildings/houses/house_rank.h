#pragma once

namespace game {

class GameEntity;
struct HouseComponent;

bool IsAtTopRank(const HouseComponent& house);
bool IsPartOf(const GameEntity& house, const GameEntity& item);
// Whether the item raises the rating of a house that has been built.
bool IsSparePartFor(const GameEntity& house, const GameEntity& item);
// The rating that the house needs for its next rank. Don't call it at the highest rank.
int RequiredRatingOf(const GameEntity& house);
// 2.4 means two stars and a part of the third. The first star is always full.
float StarsOf(const GameEntity& house);

}  // namespace game

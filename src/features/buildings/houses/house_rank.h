#pragma once

namespace game {

class GameEntity;
struct HouseComponent;

bool IsAtTopRank(const HouseComponent& house);
bool IsPartOf(const GameEntity& house, const GameEntity& item);
// Of a built house: whether the item brings it nearer to its next star.
bool IsSparePartFor(const GameEntity& house, const GameEntity& item);
// What the house needs to leave its rank. Not for the top one.
int RequiredRatingOf(const GameEntity& house);
// 2.4 is two stars and a part of the third. The first is always full.
float StarsOf(const GameEntity& house);

}  // namespace game

#pragma once

// Words that teach the obedient player something for good.
constexpr const char* kPartsOntoHouses = "Drag spare parts onto the house";
constexpr const char* kWhatAFairLeaves = "Tap what it left behind";

#pragma once

#include <string>

// Prints to stderr which texts of the interface are cut off, or so small that they are hard to read. `where` begins the
// line.
void CheckTexts(const std::string& where);

#pragma once

#include <string>

// Tells on stderr which texts of the interface are cut, or shrank until they are hard to read. `where` begins the line.
void CheckTexts(const std::string& where);

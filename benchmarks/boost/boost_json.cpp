// The yardstick of the JSON, save and config benchmarks, compiled once.
#include <boost/json/src.hpp>

/*
 * Takes the time from construction to destruction, then lets Boost.JSON parse or serialize the
 * same JSON for as many rounds and reports the ratio. Without Boost's header the destructor does
 * nothing.
 */
#include "times_boost.h"

#if __has_include(<boost/json/src.hpp>)
#include <boost/json/src.hpp>
#define HAS_BOOST_JSON
#endif

using Clock = std::chrono::steady_clock;

TimesBoost::TimesBoost(benchmark::State& state, Work work, std::string json)
    : _state(state), _work(work), _json(std::move(json)), _start(Clock::now()) {}

TimesBoost::~TimesBoost() {
#ifdef HAS_BOOST_JSON
    // Taken first, so that parsing the document isn't added to our time.
    const Clock::duration ours = Clock::now() - _start;
    const boost::json::value document = boost::json::parse(_json);
    const Clock::time_point start = Clock::now();
    for (int64_t i = 0; i < _state.iterations(); ++i) {
        if (_work == Reading)
            benchmark::DoNotOptimize(boost::json::parse(_json));
        else
            benchmark::DoNotOptimize(boost::json::serialize(document));
    }
    // Both sides ran the same number of rounds, so 30 ms against 10 ms gives 3.
    _state.counters["TimesBoost"] = std::chrono::duration<double>(ours) / (Clock::now() - start);
#endif
}

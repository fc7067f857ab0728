#include "engine/events/event.h"

namespace engine {

template class Event<>;
template class Event<const std::string&>;

}  // namespace engine

/*
 * An installer that registers nothing: the container is left as it was.
 */
#include "liveops/mini_events/mini_events_installer.h"

namespace game {

void InstallMiniEvents(engine::Container&) {}

}  // namespace game

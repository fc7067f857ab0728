#include "ui/windows/window_groups_settings.h"

#include "engine/records/define.h"

DEFINE_RECORD(game::WindowGroupsSettings::WindowData)
DEFINE_RECORD(game::WindowGroupsSettings::WindowsGroup)
DEFINE_RECORD(game::WindowGroupsSettings)

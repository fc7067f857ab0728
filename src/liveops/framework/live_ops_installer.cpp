#include "liveops/framework/live_ops_installer.h"

#include "engine/container/container.h"
#include "liveops/framework/i_live_ops_analytics_helper.h"
#include "liveops/framework/i_live_ops_indications.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "save/sections/records_data.h"
#include "startup/bind_init_service.h"
#include "startup/init_services/features/starting_record_initializer.h"

namespace game {

void InstallLiveOps(engine::Container& container) {
    container.Bind<NoLiveOpsAnalytics>().As<ILiveOpsAnalyticsHelper>();
    container.Bind<NoLiveOpsIndications>().As<ILiveOpsIndications>();
    container.Bind<NoObsoleteEntities>().As<IObsoleteEntitiesService>();
    BindInitService<StartingRecordInitializer<RecordDataProvider>>(container, "RecordInitializer");
}

}  // namespace game

import { registerWindow } from '#ui/window/windows';
import { BuildVipQueueCountView } from './BuildVipQueueCountView';

registerWindow('mainCity.BuildVipQueueCountView', BuildVipQueueCountView);

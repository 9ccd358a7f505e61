/*
 * Makes the VIP queue count view known to the window registry, as a type and at run time.
 */
import { registerWindow } from '#ui/window/windows';
import { BuildVipQueueCountView } from './BuildVipQueueCountView';

declare module '#ui/window/windows' {
  interface Windows {
    'mainCity.BuildVipQueueCountView': BuildVipQueueCountView;
  }
}

registerWindow('mainCity.BuildVipQueueCountView', BuildVipQueueCountView);

/*
 * Loading this module registers the queue controller and both speed-up windows; the `Windows`
 * interface gets the same two keys, so a window's name also gives its type.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { QueueController } from './QueueController';
import { QueueSpeedUpPanel } from './QueueSpeedUpPanel';
import { QueueSpeedUpPanelNew } from './QueueSpeedUpPanelNew';

declare module '#ui/window/windows' {
  interface Windows {
    'queue.QueueSpeedUpPanel': QueueSpeedUpPanel;
    'queue.QueueSpeedUpPanelNew': QueueSpeedUpPanelNew;
  }
}

registerController(QueueController);
registerWindow('queue.QueueSpeedUpPanel', QueueSpeedUpPanel);
registerWindow('queue.QueueSpeedUpPanelNew', QueueSpeedUpPanelNew);

import { registerController } from '#core/app/controllers';
import type { PopPanel } from '#ui/window/PopPanel';
import { registerWindow } from '#ui/window/windows';
import { QueueController } from './QueueController';
import { QueueSpeedUpPanel } from './QueueSpeedUpPanel';
import { QueueSpeedUpPanelNew } from './QueueSpeedUpPanelNew';

declare module '#ui/window/windows' {
  interface Windows {
    'queue.QueueSpeedUpPanel': QueueSpeedUpPanel;
    'queue.QueueSpeedUpPanelNew': QueueSpeedUpPanelNew;
    /** @awaits recharge */
    'recharge.RechargeTipView': PopPanel;
  }
}

registerController(QueueController);
registerWindow('queue.QueueSpeedUpPanel', QueueSpeedUpPanel);
registerWindow('queue.QueueSpeedUpPanelNew', QueueSpeedUpPanelNew);

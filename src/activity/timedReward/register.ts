/*
 * On import, registers the controller and the reward window, and ties the window's name to its
 * panel class for type checking.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { LimitedTimeRewardController } from './LimitedTimeRewardController';
import { LimitedTimeRewardPanel } from './LimitedTimeRewardPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'limitedTimeReward.LimitedTimeRewardPanel': LimitedTimeRewardPanel;
  }
}

registerController(LimitedTimeRewardController);
registerWindow('limitedTimeReward.LimitedTimeRewardPanel', LimitedTimeRewardPanel);

/*
 * Makes the warriors' pass known to the app as a side effect of being loaded. It registers the
 * controller, the tables that the ladder reads, three windows and the icon. The manager is handed
 * over as a function and so isn't created by these lines themselves.
 */
import { registerController } from '#core/app/controllers';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { registerLadder } from '../pass/ladderTables';
import { WarriorsRewardController } from './WarriorsRewardController';
import { WarriorsRewardManager } from './WarriorsRewardManager';
import { WarriorsUpLevelReturnPanel } from './WarriorsUpLevelReturnPanel';
import { WarriorsRewardAdvancePanel, WarriorsRewardTabPanel } from './warriorsRewardWindows';

/**
 * These names must equal those given to `registerWindow` below, as windows are created by name.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'warriorsReward.WarriorsRewardAdvancePanel': WarriorsRewardAdvancePanel;
    'warriorsReward.WarriorsRewardTabPanel': WarriorsRewardTabPanel;
    'warriorsReward.WarriorsUpLevelReturnPanel': WarriorsUpLevelReturnPanel;
  }
}

const reward = () => WarriorsRewardManager.getInstance();

registerController(WarriorsRewardController);
// The task tables stand in the order of the server's flag: daily at 0, weekly at 1.
registerLadder(reward, {
  levels: 'warriorsReward',
  tasks: ['warriorsDailyTask', 'warriorsWeeklyTask'],
  extras: 'warriorsRewardExtra',
});
registerWindow('warriorsReward.WarriorsRewardAdvancePanel', WarriorsRewardAdvancePanel);
registerWindow('warriorsReward.WarriorsRewardTabPanel', WarriorsRewardTabPanel);
registerWindow('warriorsReward.WarriorsUpLevelReturnPanel', WarriorsUpLevelReturnPanel);
// The icon depends on the server having sent levels for the pass.
registerIcon(SystemIconID.WARRIORS_REWARD, () => reward().isThere);

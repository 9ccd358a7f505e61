/*
 * Importing this module is enough to make the reward window and the bar's skin tag known by name.
 */
import { registerTag } from '#engine/theme/tags';
import { registerWindow } from '#ui/window/windows';
import { RewardBoxView } from './RewardBoxView';
import { StageBar } from './race/StageBar';

declare module '#ui/window/windows' {
  interface Windows {
    RewardBoxView: RewardBoxView;
  }
}

registerWindow('RewardBoxView', RewardBoxView);
registerTag('StageBar', StageBar, { from: 'number' });

import type { GetRewardTipsPanel } from './GetRewardTipsPanel';

export const rewardQuestions = {
  /**
   * Shows rewards. Managers call this function and not the panel, since they also have to run without a display.
   * Without a display, only the callback runs.
   */
  show: ((_items, callBack = null, owner = null) => callBack?.call(owner)) as typeof GetRewardTipsPanel.show,
  /** Calls the function once the player is in the city, without a window, battle or tutorial on the screen. */
  whenCalm: (show: () => void): void => show(),
  /**
   * Calls the function of a view that has just closed. If all windows are being closed, a battle or another scene may
   * come next. Then it waits like `whenCalm`.
   */
  afterClosing: (show: () => void): void => show(),
};

import type { GetRewardTipsPanel } from './GetRewardTipsPanel';

export const rewardQuestions = {
  /** For managers, since they run without a display; what is to follow the rewards comes at once then. */
  show: ((_items, callBack = null, owner = null) => callBack?.call(owner)) as typeof GetRewardTipsPanel.show,
  /** Calls it when the player is in the city and sees no window, battle or tutorial. */
  whenCalm: (show: () => void): void => show(),
};

import type { GetRewardTipsPanel } from './GetRewardTipsPanel';

/** What managers ask of the panel of rewards, since they run without a display; what is to follow it comes at once then. */
export const rewardQuestions = {
  show: ((_items, callBack = null, owner = null) => callBack?.call(owner)) as typeof GetRewardTipsPanel.show,
};

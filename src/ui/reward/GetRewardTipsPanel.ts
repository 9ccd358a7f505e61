import { single } from '#engine/base/single';
import type { PropLike } from '../item/PropRow';
import { RewardBand } from './RewardBand';
import type { RewardCallBack } from './RewardPanel';
import { inRewardOrder } from './rewardOrder';

/** Shows the items that the player has just received: `GetRewardTipsPanel.show(message.awardList)`. */
export class GetRewardTipsPanel extends RewardBand {
  static getInstance(): GetRewardTipsPanel {
    return single(GetRewardTipsPanel);
  }

  static show(items: readonly PropLike[], callBack: RewardCallBack = null, owner: unknown = null, sorted = true): void {
    GetRewardTipsPanel.getInstance().show(items, callBack, owner, sorted);
  }

  /**
   * Shows items. The callback runs shortly after the player has closed the panel. If `sorted` is false, the items keep
   * their order.
   */
  show(items: readonly PropLike[], callBack: RewardCallBack = null, owner: unknown = null, sorted = true): void {
    if (items.length) this.present(() => this.fill(sorted ? inRewardOrder(items) : items), callBack, owner);
    else callBack?.call(owner);
  }
}

/*
 * Keeps the official group's number and announces every update, even one that brings the same
 * number. Whether the group is listed follows from the number alone.
 */
import { Manager } from '#core/state/Manager';
import type { M_OFFICIAL_GROUP } from '../messages';

export class OffcialGroupManager extends Manager {
  static readonly UPDATA_QQ_NUM = 'UPDATA_QQ_NUM';

  /** Empty if there is no group. */
  qqNum = '';

  initGroupNum({ groupNum }: M_OFFICIAL_GROUP): void {
    this.qqNum = groupNum;
    this.dispatchEventWith(OffcialGroupManager.UPDATA_QQ_NUM);
  }

  isShowOffcial(): boolean {
    return this.qqNum !== '';
  }
}

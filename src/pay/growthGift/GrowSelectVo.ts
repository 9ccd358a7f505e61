import { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { GrowSelectMsgVo } from './messages';

const SHOWN = 1;

/** A pack for money, which makes room for the next of its type when it has been bought. */
export class GrowSelectVo {
  index = 0;
  itemId = '';
  buyLimit = 0;
  maxCount = 0;
  count = 0;
  /** The end of the offer in the server's seconds; without one it is 0. */
  effecttiveTime = 0;
  resetTime = 0;
  awardList: ComPropNumVo[] = [];
  type = 0;
  isShow = false;

  parseData(record: GrowSelectMsgVo): this {
    this.index = record.index;
    this.itemId = record.itemId;
    this.buyLimit = record.buyLimit.value;
    this.maxCount = record.maxCount;
    this.count = record.count;
    this.effecttiveTime = record.effecttiveTime;
    this.resetTime = record.resetTime;
    this.awardList = record.awardList.map(({ tid, count }) => new ComPropNumVo(tid, count));
    this.type = record.type.value;
    this.isShow = record.isShow.value === SHOWN;
    return this;
  }
}

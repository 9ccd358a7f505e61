import { fillFrom } from '#core/wire/values';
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
    fillFrom(this, record);
    this.awardList = record.awardList.map(({ tid, count }) => new ComPropNumVo(tid, count));
    this.isShow = record.isShow.value === SHOWN;
    return this;
  }
}

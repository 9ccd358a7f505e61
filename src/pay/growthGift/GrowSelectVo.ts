import { fillFrom } from '#core/wire/values';
import { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { GrowSelectMsgVo } from './messages';

const SHOWN = 1;

/** A pack that is sold for money. When it has been bought, the next pack of its type replaces it. */
export class GrowSelectVo {
  index = 0;
  itemId = '';
  buyLimit = 0;
  maxCount = 0;
  count = 0;
  /** The end of the offer in the server's seconds; 0 if it doesn't end. */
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

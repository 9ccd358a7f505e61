import type { PropBaseMsgVo } from '#items/prop/messages';
import { type ClaimState, claimOrder } from '../ClaimState';

/** The gift for one day of the event. */
export class DayGiftVo {
  constructor(
    readonly day: number,
    public state: ClaimState,
    readonly awardList: readonly PropBaseMsgVo[],
  ) {}

  get sortIndex(): number {
    return claimOrder(this.state);
  }
}

import type { PropBaseMsgVo } from '#items/prop/messages';
import { type ClaimState, claimOrder } from '../shared/ClaimState';

/** The reward for so many days of an event. */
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

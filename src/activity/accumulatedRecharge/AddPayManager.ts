/*
 * Keeps what the client knows of the payment event. One message brings the tiers, the other the
 * sum paid, the end and the state of each tier, and each replaces what the one before it brought.
 * Tiers and states are tied together by the tier's id alone.
 */
import { CampaignType } from '#core/const/CampaignType';
import type { PropLike } from '#ui/item/PropRow';
import { AwardGettedVo, type Target } from '../shared/targets/Target';
import { TargetManager } from '../shared/targets/TargetManager';
import type { AddPayCfgMsgVo, M_ADD_PAY_CFG, M_ADD_PAY_INFO } from './messages';

/** A tier: the gold that has to be paid, and the awards for it. */
class AddPayCfgVo implements Target {
  readonly id: number;
  readonly need: number;
  readonly awards: readonly PropLike[];

  constructor({ id, needMoney, awardList }: AddPayCfgMsgVo) {
    this.id = id.value;
    this.need = needMoney;
    // Renames the wire's fields to those that the item cells take.
    this.awards = awardList.map(({ awardId, awardNum }) => ({ tid: awardId, count: awardNum }));
  }
}

export class AddPayManager extends TargetManager {
  readonly claimedEvent = 'GET_ADD_PAY_AWARD';
  readonly changedEvent = 'UPDATA_VIEW';
  protected readonly campaignType = CampaignType.ADDPAY;
  /** Paid since the event began, in gold. */
  curMoney = 0;
  /**
   * In seconds of the server's clock, since `AddPayView` subtracts `serverSec` from it.
   */
  endTime = 0;

  parseCfgMsg({ cfg }: M_ADD_PAY_CFG): void {
    this.targets = cfg.map((record) => new AddPayCfgVo(record));
  }

  parseAwardInfoMsg({ paidMoney, endTime, awardState }: M_ADD_PAY_INFO): void {
    this.curMoney = paidMoney;
    this.endTime = endTime;
    // Both numbers arrive as `Int8` objects and have to be unwrapped, or comparing ids would
    // compare objects.
    this.setStates(awardState.map(({ id, awardState }) => new AwardGettedVo(id.value, awardState.value)));
  }
}

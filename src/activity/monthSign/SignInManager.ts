import { CampaignType } from '#core/const/CampaignType';
import { Manager } from '#core/state/Manager';
import { RoleManager } from '#player/role/RoleManager';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { type ClaimState, claimStateOf } from '../shared/ClaimState';
import {
  type M_MONTH_SIGN_CFG,
  type M_MONTH_SIGN_INFO,
  type MonthSignCfgMsgVo,
  type MonthSignInfoListMsgVo,
  SignInState,
} from './messages';

const { UNABLEGET, ABLEGET, HAVEGET } = SignInState;

/** A day, or a box. */
export interface SignInStep {
  readonly actDays: number;
  readonly state: ClaimState;
}

const stepOf = ({ actDays, state }: MonthSignInfoListMsgVo): SignInStep => ({
  actDays: actDays.value,
  state: claimStateOf(state.value, [UNABLEGET, ABLEGET, HAVEGET]),
});

/** The one that has just been claimed, from 1; else 0. */
const granted = (before: readonly SignInStep[], after: readonly SignInStep[]) =>
  after.findIndex(({ state }, i) => state === HAVEGET && before[i]?.state === ABLEGET) + 1;

export class SignInManager extends Manager {
  static readonly UPDATE = 'UPDATE';

  dailyAwardState: readonly SignInStep[] = [];
  addAwardState: readonly SignInStep[] = [];
  dailyAwardCfg: readonly MonthSignCfgMsgVo[] = [];
  AddAwardCfg: readonly MonthSignCfgMsgVo[] = [];
  /** The VIP level that doubles a day's award. */
  vipSignInDays = new Map<number, number>();
  signedDays = 0;
  /** The day and the box that the last state has granted, from 1; else 0. */
  getDailyAwardDay = 0;
  grantedBox = 0;

  analysisConfig({ dailyList, addList }: M_MONTH_SIGN_CFG): void {
    this.dailyAwardCfg = dailyList;
    this.AddAwardCfg = addList;
    this.vipSignInDays = new Map(
      dailyList.filter(({ vip }) => vip.value).map(({ actDays, vip }) => [actDays.value, vip.value]),
    );
  }

  UpdateSignInState({ time, dailyList, addList }: M_MONTH_SIGN_INFO): void {
    const [days, boxes] = [dailyList.map(stepOf), addList.map(stepOf)];
    this.getDailyAwardDay = granted(this.dailyAwardState, days);
    this.grantedBox = granted(this.addAwardState, boxes);
    this.dailyAwardState = days;
    this.addAwardState = boxes;
    this.signedDays = time.value;
    this.dispatchEventWith(SignInManager.UPDATE);
    const waiting = [...days, ...boxes].filter(({ state }) => state === ABLEGET);
    // The player wants to see his stamp, so the hall stays on the page.
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.SIGNIN, waiting.length, false);
  }

  getDailyAwardItem(day: number): { tid: number; count: number }[] {
    const times =
      RoleManager.selfPlayerVo.vipLevel >= (this.vipSignInDays.get(day) ?? Number.POSITIVE_INFINITY) ? 2 : 1;
    return (this.dailyAwardCfg[day - 1]?.awardItem ?? []).map(({ tid, count }) => ({ tid, count: count * times }));
  }
}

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

/** A day of the month, or a box for a number of signed days. */
export interface SignInStep {
  readonly actDays: number;
  readonly state: ClaimState;
}

const stepOf = ({ actDays, state }: MonthSignInfoListMsgVo): SignInStep => ({
  actDays: actDays.value,
  state: claimStateOf(state.value, [UNABLEGET, ABLEGET, HAVEGET]),
});

/** The places of the steps that have just been claimed, from 1. */
const granted = (before: readonly SignInStep[], after: readonly SignInStep[]) =>
  after.flatMap(({ state }, i) => (state === HAVEGET && before[i]?.state === ABLEGET ? i + 1 : []));

export class SignInManager extends Manager {
  static readonly UPDATE = 'UPDATE';

  dailyAwardState: readonly SignInStep[] = [];
  addAwardState: readonly SignInStep[] = [];
  dailyAwardCfg: readonly MonthSignCfgMsgVo[] = [];
  AddAwardCfg: readonly MonthSignCfgMsgVo[] = [];
  /** For each day the VIP level that doubles its award. */
  vipSignInDays = new Map<number, number>();
  signedDays = 0;
  /** The day that the last message has marked as claimed; 0 if there is none. */
  getDailyAwardDay = 0;
  /** The boxes that the last message has marked as opened, from 1. */
  openedBoxes: readonly number[] = [];

  analysisConfig({ dailyList, addList }: M_MONTH_SIGN_CFG): void {
    this.dailyAwardCfg = dailyList;
    this.AddAwardCfg = addList;
    this.vipSignInDays = new Map(
      dailyList.filter(({ vip }) => vip.value).map(({ actDays, vip }) => [actDays.value, vip.value]),
    );
  }

  UpdateSignInState({ time, dailyList, addList }: M_MONTH_SIGN_INFO): void {
    const [days, boxes] = [dailyList.map(stepOf), addList.map(stepOf)];
    [this.getDailyAwardDay = 0] = granted(this.dailyAwardState, days);
    this.openedBoxes = granted(this.addAwardState, boxes);
    this.dailyAwardState = days;
    this.addAwardState = boxes;
    this.signedDays = time.value;
    this.dispatchEventWith(SignInManager.UPDATE);
    const waiting = [...days, ...boxes].filter(({ state }) => state === ABLEGET);
    // `false` keeps the hall on this page when the last award is claimed, so that the player sees the day's stamp.
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.SIGNIN, waiting.length, false);
  }

  isOpened(actDays: number): boolean {
    return this.addAwardState.some((box) => box.actDays === actDays && box.state === HAVEGET);
  }

  getDailyAwardItem(day: number): { tid: number; count: number }[] {
    const times =
      RoleManager.selfPlayerVo.vipLevel >= (this.vipSignInDays.get(day) ?? Number.POSITIVE_INFINITY) ? 2 : 1;
    return (this.dailyAwardCfg[day - 1]?.awardItem ?? []).map(({ tid, count }) => ({ tid, count: count * times }));
  }
}

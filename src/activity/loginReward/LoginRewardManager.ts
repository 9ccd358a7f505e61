/*
 * Holds the login rewards: the texts from the config table, the awards and states from the server,
 * and the number of days logged in. The window and the strip's items read these directly, while
 * updateInfoData replaces the states and tells the rest of the client. Which day to show, whether
 * the icon stays and what stands below it are derived from the states on each call.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { ClaimState } from '../shared/ClaimState';
import { showTopIcon } from '../shared/IconDots';
import type { LoginRewardMsgVo, LoginRewardStateMsgVo } from './messages';

const ICON = SystemIconID.LOGINREWARD_ICON;
const TEXT_WAITS = 7608040;

class LoginRewardDesVo {
  dayId = 0;
  des = '';
  pic = 0;
  /** The text below the icon on the day before this reward. */
  preview = '';
}

export interface LoginRewardInfo {
  readonly dayId: number;
  readonly rewardArr: readonly PropBaseMsgVo[];
}

export class LoginRewardManager extends Manager {
  readonly loginRewardDesList = new ConfigTable(LoginRewardDesVo, 'dayId');
  readonly loginRewardInfoData = new Map<number, LoginRewardInfo>();
  /** The `ClaimState` of each day. */
  readonly receiveStateList = new Map<number, number>();
  loginDays = 0;

  get days(): LoginRewardInfo[] {
    return [...this.loginRewardInfoData.values()].sort((a, b) => a.dayId - b.dayId);
  }

  get loginRewardBubbleState(): boolean {
    return this.firstDayThatIs(ClaimState.READY) > 0;
  }

  /** The text below the icon. */
  get iconText(): string {
    // A reward that waits takes precedence. Otherwise the preview of the first locked day is
    // shown, and with no such day the text is empty.
    if (this.loginRewardBubbleState) return LanguageUtil.getLanguage(TEXT_WAITS);
    return this.loginRewardDesList.get(this.firstDayThatIs(ClaimState.LOCKED))?.preview ?? '';
  }

  parseCfgData(entries: readonly LoginRewardMsgVo[]): void {
    for (const { dayId, rewardArr } of entries)
      this.loginRewardInfoData.set(dayId.value, { dayId: dayId.value, rewardArr });
  }

  /**
   * A claim is recognized by comparing old and new states: if day 3 was READY and now is TAKEN,
   * granted is 3. The first message after the start finds no old states, so rewards taken earlier
   * aren't announced again.
   */
  updateInfoData(loginDays: number, states: readonly LoginRewardStateMsgVo[]): void {
    let granted: number | undefined;
    for (const {
      dayId: { value: day },
      receiveState: { value: state },
    } of states) {
      if (this.receiveStateList.get(day) === ClaimState.READY && state === ClaimState.TAKEN) granted = day;
    }
    // Must come after the comparison above, which needs the old states.
    this.receiveStateList.clear();
    for (const { dayId, receiveState } of states) this.receiveStateList.set(dayId.value, receiveState.value);
    // Capped at the number of days with a reward: 9 logins with 7 states give 7.
    this.loginDays = Math.min(loginDays, states.length);
    // Sent only after the new states are stored, because listeners read them from this manager at
    // once.
    GameDispatcher.send(EventName.UPDATE_LOGINREWARD_VIEW, granted);
    this.checkLoginRewardBubble();
    const opening = SystemOpenManager.getInstance().getSystempOpenConfigVo(ICON);
    showTopIcon(ICON, this.getLoginRewardIconState() && !!(opening?.isShow || opening?.isOpened));
  }

  checkLoginRewardBubble(): void {
    if (this.loginRewardBubbleState) GameDispatcher.send(EventName.ADD_RIGHT_TOP_ICON_BUBBLE, { id: ICON });
    else GameDispatcher.send(EventName.REMOVE_RIGHT_TOP_ICON_BUBBLE, ICON);
  }

  /**
   * False once each known day is taken, and also before any states have arrived.
   */
  getLoginRewardIconState(): boolean {
    return this.loginRewardBubbleState || this.firstDayThatIs(ClaimState.LOCKED) > 0;
  }

  /**
   * The first claimable day, else the first locked one, else day 1. With day 1 taken, 2 ready and
   * 3 locked this gives 2, and 3 after the claim. The chain relies on 0 meaning "none".
   */
  getNextRecDay(): number {
    return this.firstDayThatIs(ClaimState.READY) || this.firstDayThatIs(ClaimState.LOCKED) || 1;
  }

  /** 0 if no day has this state. */
  private firstDayThatIs(wanted: ClaimState): number {
    const days = [...this.receiveStateList].filter(([, state]) => state === wanted).map(([day]) => day);
    return days.length ? Math.min(...days) : 0;
  }
}

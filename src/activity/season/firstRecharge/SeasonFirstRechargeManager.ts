/*
 * Keeps the goal, the awards and the player's payments as the server last sent them, and derives
 * from them whether the gift can be claimed. The config and payment messages each replace their
 * part and run `changed`, which sets the hall's red dot and tells the view to redraw.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { Manager } from '#core/state/Manager';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { CampaignHallManager } from '../../hall/CampaignHallManager';
import { ClaimState } from '../../shared/ClaimState';
import type {
  M_SEASON_FIRST_PAY_CFG,
  M_SEASON_FIRST_PAY_INFO,
  M_SEASON_FIRST_PAY_MY_INFO,
  SeasonFirstPayInfoVo,
  SeasonFirstPayMyInfoVo,
} from '../messages';

/** A single reward for a small payment during the season. */
export class SeasonFirstRechargeManager extends Manager {
  private needGold = 0;
  private awards: readonly PropBaseMsgVo[] = [];
  private info: SeasonFirstPayInfoVo | null = null;
  private myInfo: SeasonFirstPayMyInfoVo | null = null;

  onFirstPayCfgHandler({ needGold, awardList }: M_SEASON_FIRST_PAY_CFG): void {
    this.needGold = needGold;
    this.awards = awardList;
    this.changed();
  }

  /**
   * Doesn't call `changed`, as neither the state nor the dot depends on the times.
   */
  onFirstPayInfoHandler(info: M_SEASON_FIRST_PAY_INFO): void {
    this.info = info;
  }

  onFirstPayMyInfoHandler(myInfo: M_SEASON_FIRST_PAY_MY_INFO): void {
    this.myInfo = myInfo;
    this.changed();
  }

  getAwardList(): readonly PropBaseMsgVo[] {
    return this.awards;
  }

  getNeedGold(): number {
    return this.needGold;
  }

  getMyInfo(): SeasonFirstPayMyInfoVo | null {
    return this.myInfo;
  }

  getEndTime(): number {
    return this.info?.endTime ?? 0;
  }

  /** Locked until the server has sent both the goal and the player's payments. */
  get state(): ClaimState {
    // A goal of 0 counts as not yet known, since any payment, even 0, would reach it.
    if (!this.needGold || !this.myInfo) return ClaimState.LOCKED;
    const { accGold, isDraw } = this.myInfo;
    // Comes before the comparison, as a claimed gift still has enough gold paid and would look
    // ready again.
    if (isDraw.value) return ClaimState.TAKEN;
    return accGold >= this.needGold ? ClaimState.READY : ClaimState.LOCKED;
  }

  private changed(): void {
    const count = Number(this.state === ClaimState.READY);
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.SEASON_FIRST_PAY, count);
    GameDispatcher.send(EventName.UPDATE_SEASON_FIRST_PAY_VIEW);
  }
}

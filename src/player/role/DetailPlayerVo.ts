import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { announceChanges } from '#core/state/announceChanges';
import { BasePlayerVo } from './BasePlayerVo';

/** Levels and powers of a player. */
export class DetailPlayerVo extends BasePlayerVo {
  exp = 0;
  /** How many soldiers the player's troops have now. */
  curBingLi = 0;
  /** The total fighting power. */
  fight = 0;
  /** True if only one of the two VIP values has been set, and the other will follow. */
  isVipChange = false;
  private level = 0;
  private integral = 0;

  /**
   * `vipLevel` and `vipIntegral` have to be set together. Code that only gets one of them sets the other to its old
   * value.
   */
  get vipLevel(): number {
    return this.level;
  }

  set vipLevel(value: number) {
    this.level = value;
    this.countVipChange();
  }

  /** The VIP experience. */
  get vipIntegral(): number {
    return this.integral;
  }

  set vipIntegral(value: number) {
    this.integral = value;
    this.countVipChange();
  }

  private countVipChange(): void {
    this.isVipChange = !this.isVipChange;
    if (!this.isVipChange) GameDispatcher.send(EventName.VIP_LEVEL_CHANGE);
  }
}

announceChanges(DetailPlayerVo, {
  exp: BasePlayerVo.EXP_CHANGE,
  curBingLi: BasePlayerVo.BINGLI_CHANGE,
  fight: BasePlayerVo.FIGHT_CHANGE,
});

/*
 * Adds the player's progress to a city's table data. `MapManager` passes server messages to
 * `setData`, which writes state and stars through setters that dispatch only on a real change.
 * Sweep and purchase figures are derived on each read from the stored counts, the parameters and
 * the VIP level.
 */
import { EventName } from '#core/bus/EventName';
import { listParam } from '#core/config/param';
import { HeroManager } from '#hero/own/HeroManager';
import { RoleManager } from '#player/role/RoleManager';
import { VipManager } from '#player/vip/VipManager';
import { CityConfigVo } from './CityConfigVo';
import { CampaignParam, CityState, MOST_STARS } from './constants';
import type { M_CITY_UPDATE } from './messages';

/** A city with the player's progress. */
export class CityVo extends CityConfigVo {
  static readonly STATE_CHANGE = 'STATE_CHANGE';
  static readonly STAR_CHANGE = 'STAR_CHANGE';

  sweepCount = 0;
  maxSweepCount = 0;
  sweepBuyCount = 0;
  private gState = CityState.LOCK;
  private gStar = 0;

  get state(): CityState {
    return this.gState;
  }

  set state(state: CityState) {
    if (state === this.gState) return;
    this.gState = state;
    this.dispatchEventWith(CityVo.STATE_CHANGE);
  }

  get star(): number {
    return this.gStar;
  }

  set star(star: number) {
    if (star === this.gStar) return;
    this.gStar = star;
    this.dispatchEventWith(CityVo.STAR_CHANGE);
  }

  /**
   * `STATE_CHANGE` and `STAR_CHANGE` fire midway, while the sweep counts are still the old ones.
   * `UPDATE_CITY_VO` comes last and fires even if nothing changed, so it suits listeners that need
   * the whole record.
   */
  setData(message: M_CITY_UPDATE): void {
    this.state = message.state.value;
    this.star = message.star.value;
    this.sweepCount = message.sweepCount.value;
    this.maxSweepCount = message.maxSweepCount.value;
    this.sweepBuyCount = message.sweepBuyCount.value;
    this.dispatchEventWith(EventName.UPDATE_CITY_VO, false, this);
  }

  get sweepLeftCount(): number {
    return this.maxSweepCount - this.sweepCount;
  }

  get sweepBuyPrice(): number {
    const prices = listParam(CampaignParam.SWEEP_PRICES);
    // With prices 10, 20 and 50, one earlier purchase gives 20, and seven give 50, because the
    // last price repeats. An empty list gives 0.
    return prices[Math.min(this.sweepBuyCount, prices.length - 1)] ?? 0;
  }

  get sweepLeftBuyCount(): number {
    const vip = VipManager.getInstance().getVipDataByVipLevel(RoleManager.selfPlayerVo.vipLevel);
    // A VIP level without data counts as no purchases allowed.
    return (vip?.buy_time ?? 0) - this.sweepBuyCount;
  }

  get heroConfigVo() {
    return HeroManager.getInstance().getHeroConfigData(this.heroId);
  }

  /** Whether the city is taken, but more stars can be won. */
  isPassAndCanAtk(): boolean {
    return this.state === CityState.PASS && this.star < MOST_STARS;
  }
}

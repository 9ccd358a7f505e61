/*
 * Shows what a summon brought and offers to repeat it with the same number of summons.
 * showHeroAndItem has to run before the cost or the repeat is used, since it sets the number on
 * which both depend.
 */
import { ColorType } from '#core/color/ColorType';
import { param } from '#core/config/param';
import { SummonResultPanel } from '#hero/party/SummonResultPanel';
import { LimitedTimeSummonManager } from './LimitedTimeSummonManager';
import { TimedSummonParam } from './messages';
import type { TimedSummonResult } from './records';
import { summonForTickets } from './summoning';

const TEXT_AGAIN = 1000197;
const TEXT_NOTE = 1000198;

export class LimitedTimeSummonResultPanel extends SummonResultPanel {
  /**
   * The size of the summon shown. The manager derives it from the totals: if they go from 1 to 11,
   * it is 10.
   */
  private times: number;

  constructor() {
    super();
    this.gTxt1.textId = TEXT_NOTE;
    this.gBtnAgain.descId = TEXT_AGAIN;
  }

  protected get leastShownQuality(): number {
    return ColorType.PURPLE;
  }

  showHeroAndItem({ heroArr, propVoArr, soulVoArr, times }: TimedSummonResult): void {
    this.times = times;
    // Must follow the assignment above, because the cost is worked out from times.
    this.refreshCost();
    this.reveal(heroArr, propVoArr, soulVoArr, times);
  }

  protected again(): void {
    summonForTickets(this.times);
  }

  protected refreshCost(): void {
    const { tickets: held } = LimitedTimeSummonManager.getInstance();
    this.showCost({ tid: param(TimedSummonParam.TICKET), count: this.times, held });
  }
}

/*
 * Shows what a prayer brought and lets the player repeat it. `show` stores the type and number of
 * prayers, which `refreshCost` and `again` read later.
 */
import { ColorType } from '#core/color/ColorType';
import { param } from '#core/config/param';
import { UrlManager } from '#core/url/UrlManager';
import { SummonResultPanel } from '#hero/party/SummonResultPanel';
import type { PropVo } from '#items/prop/PropVo';
import { GodEquipmentPrayManager } from './GodEquipmentPrayManager';
import { PrayParam, PrayType } from './messages';
import { pray } from './praying';

const TEXT_AGAIN = 14385;
const TEXT_NOTE = 994755;

/** The window that reveals the awards of one or ten prayers. */
export class GodEquipmentPrayResultPanel extends SummonResultPanel {
  private times: number;
  private type: PrayType;

  constructor() {
    super(UrlManager.getMainBgFromType('result'));
    // A valid type from the start, as `refreshCost` uses it to look up the paying item.
    this.type = PrayType.FIRST;
    this.gTxt1.textId = TEXT_NOTE;
    this.gBtnAgain.descId = TEXT_AGAIN;
  }

  protected get leastShownQuality(): number {
    return ColorType.PURPLE;
  }

  show(items: readonly PropVo[], times: number, type: PrayType): void {
    this.times = times;
    this.type = type;
    // Must follow the two assignments, or the cost would be that of the previous prayer.
    this.refreshCost();
    this.revealInOrder(
      items.map((item) => ({ heroId: 0, items: [item] })),
      times,
    );
  }

  protected again(): void {
    // Goes through `pray` again, so tickets, gold and the daily limit are checked anew.
    pray(this.type, this.times);
  }

  protected refreshCost(): void {
    const held = GodEquipmentPrayManager.getInstance().ticketsOf(this.type);
    this.showCost({ tid: param(PrayParam[this.type]), count: this.times, held });
  }
}

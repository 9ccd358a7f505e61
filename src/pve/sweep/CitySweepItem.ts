/*
 * Shows one sweep's number and awards in a row that is taken from a shared pool and goes back to
 * it through reset(), which a window must call instead of just dropping the row.
 */
import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { stopTweens } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { MOST_SWEEPS } from './constants';
import type { SweepResult } from './events';

const TEXT_TITLE = 994138;

/** The row with the awards of one sweep. */
export class CitySweepItem extends BaseContainer {
  private static readonly pool = new Pool(() => new CitySweepItem(), MOST_SWEEPS);

  gTxtTitle: Label;
  gAwards: PropRow;

  constructor() {
    super('skins.citySweepItem');
  }

  static getItem(): CitySweepItem {
    return CitySweepItem.pool.take();
  }

  setData({ index, awardVoArray }: SweepResult): void {
    this.gTxtTitle.text = LanguageUtil.getLanguage(TEXT_TITLE, index);
    this.gAwards.show(awardVoArray);
  }

  reset(): void {
    // Stops the slide, since a tween left running would go on moving the row after the pool has
    // handed it out again.
    stopTweens(this);
    this.removeFromParent();
    this.gAwards.show([]);
    CitySweepItem.pool.giveBack(this);
  }
}

/*
 * Fills a four-column grid with hero heads and their odds for one summon pool. The opener must set
 * `type` before `open()`, as HeroPartyTab does, because the list is built from it on activation
 * and isn't rebuilt when `type` changes later.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { type HeroHeadData, HeroHeadItem } from '#ui/item/HeroHeadItem';
import { LumScroller } from '#ui/list/LumScroller';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HeroPartyManager } from './HeroPartyManager';

const TITLE = 71;

/** Lists the heroes that a summon can bring, with the odds of each. */
export class HeroPartyPreView extends PopPanel {
  /** One of `PoolType`. */
  type: number;
  private gList: LumScroller;

  constructor() {
    super('skins.heroPartyRewardPreView', Frame.DIALOG);
    this.gList = this.addChild(new LumScroller(HeroHeadItem, 570, 786, 44, 26, 39, 10));
    this.gList.setOrientation('rows', 4);
    this.gList.position.set(8, 134);
    this.setSubImgTitle(TITLE);
  }

  override active(): void {
    super.active();
    // Entries without a positive hero id are left out, and the odds take the place of the hero's
    // name.
    const heads = HeroPartyManager.getInstance()
      .getPreViewVoByType(this.type)
      .filter(({ heroId }) => heroId > 0)
      .map(
        ({ heroId, percentStr }): HeroHeadData => ({ heroId, name: HtmlUtil.color(percentStr, ColorUtil.ORANGE_STR) }),
      );
    this.gList.updateData(heads, true);
  }

  override deActive(): void {
    super.deActive();
    this.gList.updateData([]);
  }
}

/*
 * Shows the possible results of a summon as a scrolling grid, each with its chance. When the
 * window opens, the manager's current rates are turned into entries, and each row draws its entry
 * as a hero's head or as an item. Closing empties the list again. Heroes and items share one entry
 * type, so a row must look at `isprop` before it reads `heroId`.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { type HeroHeadData, HeroHeadItem } from '#ui/item/HeroHeadItem';
import { PropGrid } from '#ui/item/PropGrid';
import { LumScroller } from '#ui/list/LumScroller';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { LimitedTimeSummonManager } from './LimitedTimeSummonManager';
import type { LimitedTimeSummonRateVo } from './records';
import { showHeroDetails } from './showHeroDetails';

const TITLE = 17;
/** An item's frame has an empty edge. This moves it in line with the heroes' heads. */
const ITEM_OFFSET = -9;

interface PoolEntry extends HeroHeadData {
  /** True if the entry is an item. Then `heroId` holds the item's template. */
  readonly isprop: boolean;
}

function entryOf({ heroId, tid, percentStr, wishPercentStr }: LimitedTimeSummonRateVo): PoolEntry {
  // The favourite hero is highlighted and shows the wish chance instead of the normal one. The
  // test for `heroId > 0` keeps items, whose `heroId` is 0, from matching a favourite of 0.
  const isShowUp = heroId > 0 && heroId === LimitedTimeSummonManager.getInstance().favoriteHeroId;
  const name = HtmlUtil.color(isShowUp ? wishPercentStr : percentStr, ColorUtil.ORANGE_STR);
  // The chance takes the place of the name. A rate with `heroId` 0 and `tid` 500 becomes an item
  // entry whose `heroId` is 500.
  return { heroId: heroId || tid, name, isShowUp, isprop: !heroId };
}

/** A hero or an item, with its chance. */
class LimitedTimeHeroPoolItem extends BaseItemRenderer<PoolEntry> {
  /**
   * Both views are made on first need and then kept, so a row that has shown both kinds owns both
   * and hides one.
   */
  private gHead?: HeroHeadItem;
  private gItem?: PropGrid;

  protected override configUI(): void {
    this.width = 94;
    this.height = 115;
  }

  protected override drawRow(entry: PoolEntry): void {
    // A row can be drawn again with the other kind of entry; without this the earlier view would
    // stay visible over or under the new one.
    if (this.gHead) this.gHead.visible = !entry.isprop;
    if (this.gItem) this.gItem.visible = entry.isprop;
    if (entry.isprop) this.showItem(entry);
    else this.showHero(entry);
  }

  private showHero(entry: PoolEntry): void {
    if (!this.gHead) {
      this.gHead = this.addChild(new HeroHeadItem());
      // Added once, with the head. It reads `this.data` at the tap, because the entry passed here
      // may since have been replaced by another.
      this.onTap(this.gHead, () => showHeroDetails(this.data.heroId));
    }
    this.gHead.data = entry;
  }

  private showItem({ heroId, name }: PoolEntry): void {
    if (!this.gItem) {
      this.gItem = this.addChild(new PropGrid());
      this.gItem.position.set(ITEM_OFFSET, ITEM_OFFSET);
    }
    this.gItem.setData(heroId);
    this.gItem.showNameLabel();
    // Writes the chance into the item's name label, as the hero's head does through its data.
    this.gItem.updateName(name);
  }
}

/** The window with everything that a summon can give, and the chances. */
export class LimitedTimeHeroPoolPanel extends PopPanel {
  private readonly gList = this.addChild(new LumScroller(LimitedTimeHeroPoolItem, 570, 740, 44, 16, 39, 10));

  constructor() {
    super('limitedTimeHeroPoolView', Frame.DIALOG);
    this.gList.setOrientation('rows', 4);
    this.gList.position.set(8, 124);
    this.setSize(586, 888);
    this.setSubImgTitle(TITLE);
  }

  override active(): void {
    super.active();
    // The entries are built at each opening, so a favourite chosen since the last time is
    // highlighted.
    this.gList.updateData(LimitedTimeSummonManager.getInstance().getRatePoolDicNow().map(entryOf), true);
  }

  override deActive(): void {
    super.deActive();
    this.gList.updateData([]);
  }
}

import type { Image } from '#core/picture/Image';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { Pack } from '../pack/packs';
import type { BuyArea } from './BuyArea';
import type { DiscountManager } from './DiscountManager';
import { DiscountPage } from './DiscountPage';

const GAP = 12;
const SLIDE_TIME = 200;
/** The arrows at the strip's ends move twice to draw attention, then rest. */
const NUDGE = { way: 10, time: 250, rest: 1000 };

/** A pack in the strip. It is larger while it is selected. */
export abstract class DiscountItemView extends BaseContainer {
  gGroupNormal: Group;
  gImgGift: Image;
  gTxtGiftName: Label;
  gGroupSelect: Group;
  gImgGift1: Image;
  gTxtGiftName1: Label;
  /** The pack that this item shows. */
  vo: Pack;

  show(pack: Pack, name: string, picture: string | null, isSelected: boolean): void {
    this.vo = pack;
    for (const image of [this.gImgGift, this.gImgGift1]) image.source = picture;
    for (const label of [this.gTxtGiftName, this.gTxtGiftName1]) label.text = name;
    this.gGroupNormal.visible = !isSelected;
    this.gGroupSelect.visible = isSelected;
    this.width = (isSelected ? this.gGroupSelect : this.gGroupNormal).width;
  }
}

/** What differs between the strips. */
interface Strip {
  readonly skin: string;
  /** The sheet with the packs' pictures. */
  readonly sheet: string;
  readonly Item: new () => DiscountItemView;
}

/** A page with a strip of packs. The player selects one to see its contents and to buy it. */
export abstract class DiscountStripView extends DiscountPage {
  gScroller: Scroller;
  gGroup: Group;
  gLeftArrow: Image;
  gRightArrow: Image;
  gBuyArea: BuyArea;
  private readonly gItems: DiscountItemView[];
  private readonly gArrows: readonly { readonly arrow: Image; readonly home: number; readonly way: number }[];
  private gSelectedId?: string;

  constructor(
    manager: DiscountManager,
    private readonly strip: Strip,
  ) {
    super(manager, strip.skin);
    this.gItems = [];
    this.gArrows = [
      { arrow: this.gLeftArrow, home: this.gLeftArrow.x, way: -NUDGE.way },
      { arrow: this.gRightArrow, home: this.gRightArrow.x, way: NUDGE.way },
    ];
    this.gScroller.addEventListener(EngineEvent.CHANGE, this.updateArrow, this);
  }

  /** The text of the last minutes of a period, when nothing is sold any more. */
  protected abstract noticeOf(timeLeft: number): string;

  override active(): void {
    super.active();
    for (const { arrow, home, way } of this.gArrows) {
      const { time, rest } = NUDGE;
      arrow.x = home;
      tween(arrow, { loop: true, replace: true })
        .to({ x: home + way }, time)
        .to({ x: home }, time)
        .to({ x: home + way }, time)
        .to({ x: home }, time)
        .wait(rest);
    }
  }

  override deActive(): void {
    super.deActive();
    for (const { arrow } of this.gArrows) stopTweens(arrow);
    stopTweens(this.gScroller);
  }

  protected override showList(): void {
    this.select(this.manager.firstForSale);
  }

  protected override onCoolTimeHandler(): void {
    super.onCoolTimeHandler();
    this.updateBottom();
  }

  private select(pack?: Pack): void {
    this.gSelectedId = pack?.itemId;
    this.draw();
    this.reveal();
  }

  protected override draw(): void {
    const { manager, strip, gItems, gGroup, gBuyArea, gSelectedId } = this;
    let x = 0;
    for (const [i, pack] of manager.list.entries()) {
      const row = manager.table.get(pack.index);
      const picture = row && `${strip.sheet}.gift_${row.giftImage}_png`;
      gItems[i] ??= this.addItem();
      const isSelected = pack.itemId === gSelectedId;
      gItems[i].show(pack, manager.getRechargeInfo(pack)?.name ?? '', picture, isSelected);
      gItems[i].x = x;
      x += gItems[i].width + GAP;
      // The selected pack comes to the front, as its glow covers its neighbours.
      if (isSelected) gGroup.addChild(gItems[i]);
    }
    for (const item of gItems.splice(manager.list.length)) item.removeFromParent();
    const selected = manager.getPack(gSelectedId);
    gBuyArea.visible = !!selected;
    if (!selected) return;
    gBuyArea.show(selected, manager.table.get(selected.index), manager.getRechargeInfo(selected));
    this.updateBottom();
  }

  private addItem(): DiscountItemView {
    const item = new this.strip.Item();
    this.onTap(item, () => this.select(item.vo));
    return this.gGroup.addChild(item);
  }

  /** Scrolls the selected pack as near to the middle as possible. */
  private reveal(): void {
    const { gScroller, gItems, gSelectedId, end } = this;
    const item = gItems.find(({ vo }) => vo.itemId === gSelectedId);
    if (!item) return;
    const middle = item.x - (gScroller.width - item.width) / 2;
    const scrollH = Math.max(0, Math.min(end, middle));
    const isOutermost = item === gItems[0] || item === gItems[gItems.length - 1];
    gScroller.stopAnimation();
    stopTweens(gScroller);
    if (isOutermost) gScroller.scrollH = scrollH;
    else tween(gScroller).to({ scrollH }, SLIDE_TIME);
    this.updateArrow();
  }

  /** How far the strip can be scrolled. */
  private get end(): number {
    return Math.max(0, this.gGroup.contentWidth - this.gScroller.width);
  }

  private updateArrow(): void {
    const { gScroller, end } = this;
    this.gLeftArrow.visible = end > 0 && gScroller.scrollH > 0;
    this.gRightArrow.visible = end > 0 && gScroller.scrollH < end;
  }

  private updateBottom(): void {
    const { timeLeft } = this.manager;
    this.gBuyArea.showTimeLeft(timeLeft, this.noticeOf(timeLeft));
  }
}

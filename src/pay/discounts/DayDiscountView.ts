/*
 * Shows the day's packs as pages side by side, with one buying area below for the page in view.
 * `gPlace` is the current page, and `draw` derives the packs, the arrows and the buying area from
 * it. Arrow taps and drags both end in `slide`, which changes `gPlace` first and redraws when the
 * movement is over. `gIsMoving` blocks further taps and drags until then.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { followFinger } from '#engine/touch/followFinger';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { isSoldOut, type Pack } from '../pack/packs';
import type { BuyArea } from './BuyArea';
import { DiscountPage } from './DiscountPage';
import { DayDiscountManager } from './managers';

const TEXT_TOMORROW = 66049;
const PAGE = 520;
const SLIDE_TIME = 200;
/** Drags that are longer than this turn the page. */
const TURN = PAGE / 4;
/** Beyond the first and the last page, a drag's length is divided by this. */
const ELASTIC = 4;

const discounts = () => DayDiscountManager.getInstance();

class DayDiscountItemView extends BaseContainer {
  gImgGift: Image;
  gTxtGiftName: Label;

  constructor() {
    super('skins.dayDiscountItemView');
  }

  setData(pack: Pack): void {
    // Without a row there is no picture, and without a good the name is empty.
    const row = discounts().table.get(pack.index);
    this.gImgGift.source = row && `dayDiscount_json.gift_${row.giftImage}_png`;
    this.gTxtGiftName.text = discounts().getRechargeInfo(pack)?.name ?? '';
  }
}

/**
 * The page with the day's packs. It shows one pack at a time; the player drags or taps the arrows to see the others.
 */
export class DayDiscountView extends DiscountPage {
  gTouchArea: Group;
  /** Holds all packs side by side. */
  gGroupItems: Group;
  gBtnLeftArrow: SimpleButton;
  gBtnRightArrow: SimpleButton;
  gBuyArea: BuyArea;
  private readonly gItems: DayDiscountItemView[];
  /**
   * The page's position in the manager's list, from 0. It isn't the pack's `index`, which is the
   * key for the table.
   */
  private gPlace: number;
  /** True while a finger drags the packs, or they slide. */
  private gIsMoving: boolean;
  private gLetGo?: () => void;

  constructor() {
    super(discounts(), 'skins.dayDiscountView');
    this.gItems = [];
    this.gPlace = 0;
    this.gIsMoving = false;
    this.onTap(this.gBtnLeftArrow, () => this.turn(-1));
    this.onTap(this.gBtnRightArrow, () => this.turn(1));
    this.gTouchArea.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onTouchBeginHandler, this);
  }

  override active(): void {
    super.active();
    discounts().see();
  }

  override deActive(): void {
    super.deActive();
    // A stopped slide doesn't reach `onSlideEnd`, so the flag is cleared by hand. If it stayed
    // true, arrows and drags would be ignored when the page is opened again.
    this.gLetGo?.();
    stopTweens(this.gGroupItems);
    this.gIsMoving = false;
  }

  protected override showList(): void {
    this.gPlace = 0;
    this.showPack();
  }

  /** When the visible pack is sold out, the next one that can be bought is shown. */
  protected override showPack(): void {
    // If all packs are sold out this is -1, and the current place is kept.
    const place = discounts().list.findIndex((pack) => !isSoldOut(pack));
    if (place >= 0) this.gPlace = place;
    this.draw();
  }

  protected override draw(): void {
    const { gItems, gGroupItems, gBuyArea, gPlace } = this;
    const { list, table } = discounts();
    for (const [i, pack] of list.entries()) {
      // Views are reused by position, so a new list only adds what it lacks. If it shrinks from 5
      // packs to 3, the `splice` below removes the last two views.
      gItems[i] ??= gGroupItems.addChild(new DayDiscountItemView());
      gItems[i].x = i * PAGE;
      gItems[i].setData(pack);
    }
    for (const item of gItems.splice(list.length)) item.removeFromParent();
    // During a drag or a slide, the finger or the tween controls `x`, and an update from the
    // server must not make the packs jump. `onSlideEnd` draws again. At rest, place 2 gives -1040.
    if (!this.gIsMoving) gGroupItems.x = -gPlace * PAGE;
    this.gBtnLeftArrow.visible = gPlace > 0;
    this.gBtnRightArrow.visible = gPlace < list.length - 1;
    const pack = list[gPlace];
    gBuyArea.visible = !!pack;
    if (!pack) return;
    const row = table.get(pack.index);
    gBuyArea.show(pack, row, discounts().getRechargeInfo(pack));
    // `show` returns before it sets any price if there is no row, so the texts of the previous
    // pack would otherwise stay visible.
    gBuyArea.gStall.visible = !!row;
    this.updateBottom();
  }

  protected override onCoolTimeHandler(): void {
    super.onCoolTimeHandler();
    this.updateBottom();
  }

  private updateBottom(): void {
    this.gBuyArea.showTimeLeft(discounts().timeLeft, LanguageUtil.getLanguage(TEXT_TOMORROW));
  }

  private turn(by: number): void {
    if (!this.gIsMoving && this.hasPage(by)) this.slide(by);
  }

  private hasPage(by: number): boolean {
    // For an array, `in` tests the position: -1 and `list.length` have no page.
    return this.gPlace + by in discounts().list;
  }

  private slide(by: number): void {
    // With 0 the packs swing back to the current page.
    this.gPlace += by;
    this.gIsMoving = true;
    tween(this.gGroupItems, { replace: true })
      .to({ x: -this.gPlace * PAGE }, SLIDE_TIME)
      .call(this.onSlideEnd, this);
  }

  private onSlideEnd(): void {
    this.gIsMoving = false;
    this.draw();
  }

  private onTouchBeginHandler({ touchPointID, stageX }: EngineTouchEvent): void {
    const { stage, gGroupItems } = this;
    if (!stage || this.gIsMoving) return;
    this.gIsMoving = true;
    const home = gGroupItems.x;
    const move = (event: EngineTouchEvent) => {
      const way = event.stageX - stageX;
      // A drag to the right asks for the page before. On the first page there is none, so 100
      // pixels move the packs by just 25.
      gGroupItems.x = home + (this.hasPage(-Math.sign(way)) ? way : way / ELASTIC);
      return way;
    };
    this.gLetGo = followFinger(
      stage,
      touchPointID,
      (event) => {
        // `move` runs first, so that the distance below includes the finger's last position. The
        // sign is reversed since a drag to the left, a negative way, leads to the next page.
        const by = -Math.sign(move(event));
        // With a limit of 130, a drag of 300 turns the page and one of 80 doesn't. A touch that
        // ends in another way than `TOUCH_END` swings back too.
        const isFar = Math.abs(gGroupItems.x - home) > TURN;
        this.slide(isFar && event.type === EngineTouchEvent.TOUCH_END && this.hasPage(by) ? by : 0);
      },
      move,
    );
  }
}

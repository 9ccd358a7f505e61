/*
 * Shows the tower as a list of floors with the highest on top, together with the attempts, the
 * first three of the ranking and the award bubble. active() subscribes to the manager's updates
 * and then draws everything once from its present state. The scroll position, the sky and the
 * guide's pointer share the same geometry: nextFloorY and scrollLimit are derived from LIST,
 * FLOOR_HEIGHT and the manager's floors. Rows must be in the list before it is scrolled, and the
 * guide is placed last because it reads scrollV.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { tutorial } from '#guide/tutorial/tutorial';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ThousandFloorsTowerController } from './ThousandFloorsTowerController';
import { FLOOR_HEIGHT, ThousandFloorsTowerItem } from './ThousandFloorsTowerItem';
import { ThousandFloorsTowerManager } from './ThousandFloorsTowerManager';
import { TEXT_FLOOR } from './texts';

const TEXT_ATTEMPTS = 14112;
const TEXT_PURCHASES = 14113;
const TEXT_VACANT = 65528;
const HELP = 1025;
const GUIDE_STEP = 4;
/** The list's place. `top` leaves room above the first row for the roof of the tower. */
const LIST = { width: 624, height: 906, top: 156 };
/** How far above the middle of the visible list the next floor begins. */
const NEXT_FLOOR_RISE = 21;
/** How far the sky moves while the player scrolls through the whole tower. */
const PARALLAX = 66;

const tower = () => ThousandFloorsTowerManager.getInstance();
const controller = () => ThousandFloorsTowerController.getInstance();
/**
 * Green while something is left, pale once the count is 0. The count is passed apart from the
 * words because these may read like "2/3".
 */
const counted = (words: string | number, count: number) =>
  HtmlUtil.color(`${words}`, count > 0 ? ColorUtil.GREEN_STR : '#FFFFE7');

export class ThousandFloorsTowerPanel extends PopPanel {
  gImgBg: Image;
  gImgMoon: Image;
  gGroupSky: Group;
  gGroupTower: Group;
  gGroupRank: Group;
  gTxtName_1: Label;
  gTxtName_2: Label;
  gTxtName_3: Label;
  gTxtFloor_1: Label;
  gTxtFloor_2: Label;
  gTxtFloor_3: Label;
  gTxtAttempts: Label;
  gTxtPurchases: Label;
  gBtnBuy: SimpleButton;
  gBtnAward: SimpleButton;
  gBtnHelp: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('skins.thousandFloorsTowerPanel', Frame.MAIN_RISING);
    this.setImgTitle(266);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getThousandFloorsTowerBg());
    this.gImgMoon.loadByURL(UrlManager.getThousandFloorsTowerMoonBg());
    this.gList = this.gGroupTower.addChild(
      new LumScroller(ThousandFloorsTowerItem, LIST.width, LIST.height, 0, 0, 0, LIST.top),
    );
    // Tied to both edges, the list follows the height of its group. The scroll sums below
    // therefore use gGroupTower.height and not LIST.height.
    this.gList.anchors = { top: 0, bottom: 0 };
    // A bounce would carry the list past its ends, where the sky's y would leave its range of 0 to
    // -PARALLAX.
    this.gList.bounces = false;
    this.gList.addEventListener(LumScroller.SCROLL_CHANGE, this.updateBgScrollV, this);
    // The event carries the row's index, not the floor: with 60 floors, index 0 stands for floor
    // 60.
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, ({ data }: LumEvent<number>) =>
      controller().sendFloorInfo(this.gList.dataProvider[data] as number),
    );
    this.onTap(this.gGroupRank, () => this.appDispatcher(EventName.OPEN_THOUSAND_FLOORS_TOWER_RANK_PANEL));
    this.onTap(this.gBtnAward, () => this.appDispatcher(EventName.OPEN_THOUSAND_FLOORS_TOWER_AWARD_PANEL));
    this.onTap(this.gBtnBuy, () => controller().offerAttempts());
    this.onTap(this.gBtnHelp, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
  }

  override active(): void {
    super.active();
    this.listen(EventName.THOUSAND_FLOORS_TOWER_MY_INFO_UPDATE, this.updateMyInfo);
    this.listen(EventName.THOUSAND_FLOORS_TOWER_AWARD_UPDATE, this.checkAwardBubble);
    this.listen(EventName.THOUSAND_FLOORS_TOWER_RANK_UPDATE, this.updateRank);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.updateMyInfo();
    // updateMyInfo() scrolls by itself only when it fills an empty list. This call brings the next
    // floor back into view when the window is opened again.
    this.updateTowerScrollV();
    this.updateRank();
    this.checkAwardBubble();
    this.addGuide();
  }

  /** The y at which the row of the next floor begins. */
  private get nextFloorY(): number {
    const { maxFloor, passFloor } = tower();
    // Rows run downwards from maxFloor, so floor passFloor + 1 is row maxFloor - passFloor - 1.
    // With 60 floors and 4 passed that is row 55, at 156 + 170 * 55 = 9506. Once the whole tower
    // is passed the row is -1 and the result is -14, which the callers clamp.
    return LIST.top + FLOOR_HEIGHT * (maxFloor - passFloor - 1);
  }

  /**
   * The largest scrollV: the height of the roof space and the rows, less the visible part. With 60
   * floors and a group 906 high it is 156 + 10200 - 906 = 9450. It is 0 if everything fits.
   */
  private get scrollLimit(): number {
    return Math.max(0, LIST.top + FLOOR_HEIGHT * tower().maxFloor - this.gGroupTower.height);
  }

  private updateMyInfo(): void {
    const { remainTimes, maxTimes, remainBuyTimes, maxFloor } = tower();
    this.gTxtAttempts.htmlText = LanguageUtil.getLanguage(
      TEXT_ATTEMPTS,
      counted(`${remainTimes}/${maxTimes}`, remainTimes),
    );
    this.gTxtPurchases.htmlText = LanguageUtil.getLanguage(TEXT_PURCHASES, counted(remainBuyTimes, remainBuyTimes));
    // Must be read before updateData(), which fills the list. While maxFloor is still 0 the list
    // stays empty, so the next update counts as the first again.
    const isFirst = !this.gList.dataProvider.length;
    this.gList.updateData(Array.from({ length: maxFloor }, (_, row) => maxFloor - row));
    // On a slow line the floors come after the window has opened, so the list is scrolled now.
    if (isFirst) this.updateTowerScrollV();
  }

  /**
   * With 60 floors, 4 passed and a height of 906, `above` is 453 - 21 = 432 and the list scrolls
   * to 9506 - 432 = 9074. Near the ground scrollLimit caps the value, and near the top it stops at
   * 0.
   */
  private updateTowerScrollV(): void {
    const above = Math.round(this.gGroupTower.height / 2) - NEXT_FLOOR_RISE;
    this.gList.scrollV = Math.max(0, Math.min(this.nextFloorY - above, this.scrollLimit));
    this.updateBgScrollV();
  }

  private updateBgScrollV(): void {
    // The picture is taller than the window by PARALLAX, so it still reaches the lower edge when
    // moved up by the full 66.
    this.gImgBg.height = this.gGroupTower.height + PARALLAX;
    // The sky moves in proportion to the scroll: 0 at the top, -33 halfway, -66 at the limit. If
    // nothing can scroll the limit is 0, and the 1 avoids a division by zero.
    this.gImgBg.y = (-PARALLAX * this.gList.scrollV) / (this.scrollLimit || 1);
  }

  private updateRank(): void {
    const places = [
      [this.gTxtName_1, this.gTxtFloor_1],
      [this.gTxtName_2, this.gTxtFloor_2],
      [this.gTxtName_3, this.gTxtFloor_3],
    ];
    places.forEach(([name, floor], at) => {
      // The list may be null or hold fewer than three entries; such a place gets the vacant text
      // and no floor.
      const entry = tower().rankList?.[at];
      name.text = entry?.playerName ?? LanguageUtil.getLanguage(TEXT_VACANT);
      floor.text = entry ? LanguageUtil.getLanguage(TEXT_FLOOR, entry.floor.value) : '';
    });
  }

  private checkAwardBubble(): void {
    this.gBtnAward.marked = tower().checkHasStageAward();
  }

  private addGuide(): void {
    const { passFloor, maxFloor } = tower();
    tutorial.pointAt({
      stage: 'THOUSAND_FLOORS_TOWER',
      step: GUIDE_STEP,
      view: this.gList,
      x: LIST.width / 2,
      y: Math.max(LIST.top, this.nextFloorY) - this.gList.scrollV + FLOOR_HEIGHT * 0.7,
      // When the tower is complete there is no next floor, so the tap asks for the topmost one.
      // The y above is held at the first row for the same case.
      tap: () => controller().sendFloorInfo(Math.min(passFloor + 1, maxFloor)),
    });
  }
}

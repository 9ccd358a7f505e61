/*
 * Lays the trailers out side by side in one group and moves that group so that the card at gIndex
 * rests in the middle. Arrows, claims and long drags lead to slideTo, which sets the index,
 * redraws the cards and starts the tween. The index and the flags for slides and drags are set
 * anew in active, so the page can be reopened after it was closed in the middle of a slide.
 */
import { BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { ModuleTrailerItem } from './ModuleTrailerItem';
import { ModuleTrailerManager } from './ModuleTrailerManager';

/**
 * The distance between the left edges of neighbouring cards. The group rests at -437 for index 1
 * and at -874 for index 2.
 */
const PITCH = 437;
const SLIDE_TIME = 200;
/** Longer drags turn to the next card. */
const TURNING_DRAG = 100;

/** The hall's page with functions that open later. It is a row of cards with the current one in the middle. */
export class ModuleTrailerView extends BaseHallTabView {
  gImgBg: Image;
  gGroupCards: Group;
  gBtnLeft: SimpleButton;
  gBtnRight: SimpleButton;
  private gCards: ModuleTrailerItem[];
  private gIndex: number;
  private gIsSliding: boolean;
  /** The x position at which the drag began; null if there is none. */
  private gDragFrom: number | null;

  constructor() {
    super('skins.moduleTrailerView');
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getModuleTrailerBg());
    this.gCards = ModuleTrailerManager.getInstance().configList.map((_, i) => {
      const card = this.gGroupCards.addChild(new ModuleTrailerItem());
      // Card i is centred once the group is at -PITCH * i. On a page 640 wide, cards 400 wide
      // would begin at 120 and 557.
      card.x = PITCH * i + (this.width - card.width) / 2;
      return card;
    });
    this.onTap(this.gBtnLeft, () => this.turn(-1));
    this.onTap(this.gBtnRight, () => this.turn(1));
  }

  override active(): void {
    super.active();
    // This goes past the check in turn, so the page moves on even if a slide is running. At the
    // last card the index stays, and the card is just redrawn.
    this.listen(EventName.MODULE_TRAILER_GET_AWARD_UPDATE, () => this.slideTo(this.gIndex + 1));
    this.listen(EventName.MODULE_TRAILER_HAS_GET_AWARD_LIST_UPDATE, this.drawCards);
    this.listen(EventName.BUILDING_LEVEL_CHANGE, this.drawCards);
    this.listen(this, EngineTouchEvent.TOUCH_BEGIN, this.beginDrag);
    // Moves are heard on the stage, so the cards keep following a finger that has left the page.
    this.listen(LayerManager.stage, EngineTouchEvent.TOUCH_MOVE, this.drag);
    for (const type of [
      EngineTouchEvent.TOUCH_END,
      EngineTouchEvent.TOUCH_CANCEL,
      EngineTouchEvent.TOUCH_RELEASE_OUTSIDE,
    ]) {
      this.listen(this, type, this.endDrag);
    }
    const trailers = ModuleTrailerManager.getInstance();
    const ids = trailers.configList.map(({ id }) => id);
    // The page opens at the first waiting award, else at the first unclaimed one, else at the
    // first card. If the ids are 1 to 4 and just 3 is waiting, gIndex becomes 2.
    const first = ids.find((id) => trailers.isWaiting(id)) ?? ids.find((id) => !trailers.hasGetAward(id)) ?? ids[0];
    this.gIndex = ids.indexOf(first);
    // deActive stops the tween, so its callback may not have cleared the flag. If it stayed set,
    // arrows and drags would be ignored.
    this.gIsSliding = false;
    this.gDragFrom = null;
    this.gGroupCards.x = this.restingX;
    this.drawCards();
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this.gGroupCards);
  }

  private get restingX(): number {
    return -PITCH * this.gIndex;
  }

  /** Only two cards on each side can become visible during a slide or a drag. */
  private drawCards(): void {
    const { configList } = ModuleTrailerManager.getInstance();
    this.gCards.forEach((card, i) => {
      card.visible = Math.abs(i - this.gIndex) <= 2;
      // A neighbour that shows at the edge can't have its button tapped.
      card.touchChildren = i === this.gIndex;
      if (card.visible) card.setData(configList[i]);
    });
    this.gBtnLeft.visible = this.gIndex > 0;
    this.gBtnRight.visible = this.gIndex < this.gCards.length - 1;
  }

  private turn(by: number): void {
    if (!this.gIsSliding) this.slideTo(this.gIndex + by);
  }

  private slideTo(index: number): void {
    // The index changes and the cards are drawn before the movement, so new neighbours are filled
    // before they come into view.
    this.gIndex = Math.max(0, Math.min(index, this.gCards.length - 1));
    this.gIsSliding = true;
    this.drawCards();
    tween(this.gGroupCards, { replace: true })
      .to({ x: this.restingX }, SLIDE_TIME)
      .call(() => {
        this.gIsSliding = false;
      });
  }

  private beginDrag({ stageX }: EngineTouchEvent): void {
    // A drag can't begin during a slide, as both would set the group's position.
    this.gDragFrom = this.gIsSliding ? null : stageX;
  }

  private drag({ stageX }: EngineTouchEvent): void {
    if (this.gDragFrom === null) return;
    this.gGroupCards.x = this.restingX + Math.max(-PITCH, Math.min(PITCH, stageX - this.gDragFrom));
  }

  private endDrag({ target }: EngineTouchEvent): void {
    if (this.gDragFrom === null) return;
    this.gDragFrom = null;
    // The distance dragged, positive to the right. At 150 the index falls by 1, at -150 it rises
    // by 1, and at 60 the same card slides back. Beyond either end, slideTo limits the index, so
    // the cards return too.
    const way = this.gGroupCards.x - this.restingX;
    if (Math.abs(way) > TURNING_DRAG) this.slideTo(this.gIndex - Math.sign(way));
    // If the finger moved a little on an arrow, the cards jump back without a slide. The tap on the arrow then still
    // counts.
    else if (this.gBtnLeft.contains(target) || this.gBtnRight.contains(target)) this.gGroupCards.x = this.restingX;
    else if (way) this.slideTo(this.gIndex);
  }
}

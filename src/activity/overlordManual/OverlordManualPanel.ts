/*
 * Shows the chapters as a strip of cards below a row of tabs. The index of a chapter is also the
 * index of its tab and its card, and the strip stands at minus `SPACING` times the current index.
 * Arrows slide to a neighbour, tabs jump at once, and a drag only pulls the strip a little before
 * it slides back. All of these end in `updateView`, which puts the strip, the tabs and the cards
 * in order again, whatever was running before.
 */
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import { ClaimState } from '../shared/ClaimState';
import { OverlordManualItemView } from './OverlordManualItemView';
import { OverlordManualManager } from './OverlordManualManager';

const TITLE = 420;
/** The distance from one card to the next. */
const SPACING = 437;
/**
 * In milliseconds, for turning a page as well as for sliding back after a drag.
 */
const SLIDE_TIME = 200;
const TABS = { gap: -1, colour: 0xd6cead, y: 72, width: 640, height: 75, tab: 152, tabHeight: 63 };
/** How far the cards follow a finger. They always slide back, as only the arrows turn pages. */
const DRAG = { share: 0.35, most: 90 };

const chapters = () => OverlordManualManager.getInstance().overlordManualConfigVoList;

/**
 * The handbook. Its cards stand side by side, and only the current card and its neighbours exist. `gIndex` changes as
 * soon as a slide starts, so updates during a slide already use the new card.
 */
export class OverlordManualPanel extends PopPanel {
  gImgBg: Image;
  gStrip: Group;
  readonly gTabs: TabBar;
  /**
   * The cards that exist now, by chapter index.
   */
  readonly gCards: Map<number, OverlordManualItemView>;
  private gIndex: number;
  /**
   * True from the start of a slide until `updateView`; meanwhile arrows and new drags are ignored.
   */
  private gIsSliding: boolean;
  /**
   * The stage x at which the finger went down, or null without a drag. It is compared with null
   * because 0 is a valid position.
   */
  private gDragFrom: number | null;

  constructor() {
    super('skins.overlordManualPanelSkins', Frame.MAIN);
    this.setImgTitle(TITLE);
    this.gCards = new Map();
    this.gIndex = 0;
    this.gIsSliding = false;
    this.gDragFrom = null;
    this.gImgBg.loadByURL(UrlManager.getOverlordManualMainBg());
    this.gTabs = this.addChild(new TabBar(TABS.gap, 'window', TABS.colour, TABS.colour));
    this.gTabs.y = TABS.y;
    this.gTabs.setScrollerSize(TABS.width, TABS.height);
    // The tabs are made once, so the config table has to be parsed before the panel is built.
    this.gTabs.setTabs(chapters().map(({ title }) => new TabData(TABS.tab, title, null, TABS.tabHeight)));
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, this.onTabChangeHandler, this);
  }

  override active(): void {
    super.active();
    const { TOUCH_BEGIN, TOUCH_MOVE, TOUCH_END, TOUCH_CANCEL } = EngineTouchEvent;
    this.listen(EventName.UPDATE_OVERLORD_MANUAL_PANEL, this.updateItem);
    this.listen(EventName.VIEW_TOUCH_LEFT_ARROW, () => this.page(-1));
    this.listen(EventName.VIEW_TOUCH_RIGHT_ARROW, () => this.page(1));
    this.listen(EventName.CLOSE_OVERLORD_MANUAL_PANEL, this.close);
    // A drag starts on the background, but moves and ends are heard on the stage, so it goes on
    // when the finger leaves the panel.
    this.listen(this.gImgBg, TOUCH_BEGIN, this.onTouchBeginHandler);
    this.listen(LayerManager.stage, TOUCH_MOVE, this.drag);
    for (const type of [TOUCH_END, TOUCH_CANCEL]) this.listen(LayerManager.stage, type, this.onTouchEndHandler);
    // States may have changed while the panel was closed, and `deActive` has removed the cards, so
    // everything is built anew.
    this.updateItem();
  }

  override deActive(): void {
    super.deActive();
    // A slide that went on would call `updateView` at its end and create cards in a closed panel.
    stopTweens(this.gStrip);
    this.gIsSliding = false;
    this.gDragFrom = null;
    for (const card of this.gCards.values()) card.destroy();
    this.gCards.clear();
  }

  /** Opens the first chapter with an award to claim. Without one, the first locked chapter is opened. */
  private updateItem(): void {
    const pageOf = (wanted: ClaimState) => chapters().findIndex(({ state }) => state === wanted);
    const [ready, locked] = [pageOf(ClaimState.READY), pageOf(ClaimState.LOCKED)];
    const next = locked >= 0 ? locked : chapters().length - 1;
    // With states ready, locked, ready the first page opens; with taken, locked, locked the
    // second; with all taken the last.
    this.gIndex = ready >= 0 ? ready : next;
    this.updateView();
    this.gTabs.jumpToSelectButton();
    this.checkBubble();
  }

  /** Moves the strip to the current card at once, and ends a running slide. */
  private updateView(): void {
    stopTweens(this.gStrip);
    this.gIsSliding = false;
    this.gDragFrom = null;
    this.gTabs.changeIndexOnly(this.gIndex);
    // The neighbours are laid too, so that a drag or a slide has something to show at both sides.
    this.layCards(this.gIndex - 1, this.gIndex + 1);
    this.gStrip.x = -SPACING * this.gIndex;
    for (const [index, card] of this.gCards) this.setCurrent(card, index === this.gIndex);
  }

  /** Only the current card accepts taps, since the tap areas of its arrows overlap the other cards. */
  private setCurrent(card: OverlordManualItemView, isCurrent: boolean): void {
    card.arrowBtnVisible = card.touchChildren = isCurrent;
    // The current card is drawn above its neighbours, which keeps its overlapping arrows on top.
    if (isCurrent) this.gStrip.setChildIndex(card, this.gStrip.children.length - 1);
  }

  /**
   * Leaves exactly the cards from `first` to `last` that have a chapter. Existing ones are reused
   * and get fresh data. For page 0 of 5 the range -1 to 1 is cut to 0 and 1.
   */
  private layCards(first: number, last: number): void {
    for (const [index, card] of this.gCards) {
      if (index >= first && index <= last) continue;
      card.destroy();
      // Deleting the entry just visited doesn't disturb the iteration over a `Map`.
      this.gCards.delete(index);
    }
    for (let index = Math.max(0, first); index <= Math.min(last, chapters().length - 1); index++) {
      const card = this.gCards.get(index) ?? this.gStrip.addChild(new OverlordManualItemView());
      card.anchors = { top: 0, bottom: 0 };
      this.gCards.set(index, card);
      // Has to come before the arrows are set in `setCurrent`, which depend on it.
      card.index = index;
      card.x = SPACING * index;
      card.setData(chapters()[index]);
    }
  }

  private checkBubble(): void {
    for (const [index, { state }] of chapters().entries()) {
      if (state === ClaimState.READY) this.gTabs.showTipIcon(index);
      else this.gTabs.hidTipIcon(index);
    }
  }

  /**
   * A tap on a tab may come during a slide; `updateView` stops that slide and shows the chosen
   * card without an animation.
   */
  private onTabChangeHandler(): void {
    this.gIndex = this.gTabs.index;
    this.updateView();
  }

  private page(by: number): void {
    const index = this.gIndex + by;
    // Looking up the chapter also covers both ends, as there is none at -1 or past the last.
    if (this.gIsSliding || this.gDragFrom !== null || !chapters()[index]) return;
    // Both the old and the new card need their neighbours while the strip moves. From 2 to 3 this
    // lays cards 1 to 4, and `updateView` removes card 1 afterwards.
    this.layCards(Math.min(index, this.gIndex) - 1, Math.max(index, this.gIndex) + 1);
    this.gIndex = index;
    this.gTabs.changeIndexOnly(index);
    this.gTabs.jumpToSelectButton();
    this.slide();
  }

  private slide(): void {
    this.gIsSliding = true;
    // No card takes taps while moving. `updateView` makes the current one tappable again at the
    // end.
    for (const card of this.gCards.values()) this.setCurrent(card, false);
    tween(this.gStrip, { replace: true })
      .to({ x: -SPACING * this.gIndex }, SLIDE_TIME, ease.quad.out)
      .call(this.updateView, this);
  }

  private onTouchBeginHandler({ stageX }: EngineTouchEvent): void {
    if (!this.gIsSliding) this.gDragFrom = stageX;
  }

  private drag({ stageX }: EngineTouchEvent): void {
    if (this.gDragFrom === null) return;
    // The cards follow at 0.35 of the finger's way: 100 to the right moves them by 35, while 300
    // would give 105 and is held at 90.
    const way = DRAG.share * (stageX - this.gDragFrom);
    this.gStrip.x = -SPACING * this.gIndex + Math.min(DRAG.most, Math.max(-DRAG.most, way));
  }

  /**
   * Every touch that ends on the stage arrives here, so those that began no drag are left out.
   */
  private onTouchEndHandler(): void {
    if (this.gDragFrom === null) return;
    this.gDragFrom = null;
    // The index hasn't changed, so this slides back to the same card.
    this.slide();
  }
}

import { Image } from '#core/picture/Image';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Group } from '#engine/layout/Group';
import { RowLayout } from '#engine/layout/LineLayout';
import { Scroller } from '#engine/list/Scroller';
import { ease } from '#engine/time/ease';
import { tween } from '#engine/time/tween';
import { StateButton, type TabLook } from '../button/StateButton';
import { ThingTipIcon } from '../redTip/ThingTipIcon';
import type { TabData } from './TabData';

const BUTTON_HEIGHT = 58;
const GLIDE_TIME = 200;
const LOCK = 'skin_icon_json.skin_icon_88_png';
const LOCK_PLACE = { right: 3, y: 6, scale: 0.8 };
/** On a narrow tab the label needs all of the middle. */
const LOCK_CORNER = { right: 2, y: -2, scale: 0.6 };
const NARROW = 100;
/** Where a dot stands on a tab, from its right edge; and at the row's own ends. */
const DOT = { right: 28, y: 0 };

/** The tabs of a window or a page that has no measures of its own for them. */
export const WIDE_TABS = { width: 152, height: 56, gap: -1 };

/** A row of tabs, which scrolls when it is longer than its room. */
export class TabBar extends Group {
  /** The player has chosen another tab; `index` says which. */
  static readonly TAB_CHANGE = 'TAB_CHANGE';

  readonly scroller: Scroller;
  private readonly row = new Group();
  private readonly buttons: StateButton[] = [];
  private readonly locks = new Map<StateButton, Image>();
  /** At the left and right end, for tabs with a dot for which there is no room. */
  private readonly ends: (ThingTipIcon | undefined)[] = [];
  private chosen = -1;

  constructor(
    private readonly gap: number,
    private readonly look: TabLook,
    private readonly upColour?: number,
    private readonly selectedColour?: number,
  ) {
    super();
    this.row.layout = new RowLayout({ gap });
    this.scroller = this.addChild(new Scroller(this.row));
    this.scroller.scrollPolicyV = 'off';
    // Its room may be higher than the tabs, and then reaches over what lies below them.
    this.scroller.touchArea = false;
    this.scroller.addEventListener(EngineEvent.CHANGE, this.markEnds, this);
  }

  get length(): number {
    return this.buttons.length;
  }

  /** The selected tab; −1 while there are none. */
  get index(): number {
    return this.chosen;
  }

  /** Selects a tab as if the player had tapped it. */
  set index(value: number) {
    if (value === this.chosen) return;
    this.changeIndexOnly(value);
    this.dispatchEventWith(TabBar.TAB_CHANGE);
  }

  /** Selects a tab without telling anybody. */
  changeIndexOnly(index: number): void {
    this.chosen = index;
    this.buttons.forEach((button, i) => {
      if (button.selecte !== (i === index)) button.selecte = i === index;
    });
    this.drawLines();
  }

  /** Other tabs in place of those that are there; the selected position stays if it still exists. */
  setTabs(tabs: readonly TabData[]): void {
    for (const button of this.buttons.splice(tabs.length)) this.discard(button);
    tabs.forEach((tab, i) => {
      this.buttons[i] ??= this.makeButton();
      const button = this.buttons[i];
      button.setSize(tab.width, tab.height ?? BUTTON_HEIGHT);
      if (tab.labelSize) button.labelSize = tab.labelSize;
      button.label = tab.label;
    });
    this.changeIndexOnly(tabs.length ? Math.min(Math.max(this.chosen, 0), tabs.length - 1) : -1);
  }

  getTabBtns(): readonly StateButton[] {
    return this.buttons;
  }

  getBtn(index: number): StateButton | null {
    return this.buttons[index] ?? null;
  }

  /** The room for the row; without it, the bar is as long as its tabs. */
  setScrollerSize(width: number, height: number): void {
    this.scroller.width = width;
    this.scroller.height = height;
  }

  /** Brings the selected tab into view. */
  jumpToSelectButton(): void {
    this.row.arrange();
    this.scroller.stopAnimation();
    this.scroller.scrollH = this.scrollToChosen;
  }

  /** A red dot on a tab, or a number. */
  showTipIcon(index: number, text: string | number | null = '', dx = 0, dy = 0): void {
    this.getBtn(index)?.addBubble(text, dx, dy);
    oncePerFrame(this.markEnds, this);
  }

  hidTipIcon(index: number): void {
    this.getBtn(index)?.removeBubble();
    oncePerFrame(this.markEnds, this);
  }

  /** The tab isn't open yet; it still tells its taps. */
  addLockIcon(index: number): void {
    const button = this.getBtn(index);
    if (!button || this.locks.has(button)) return;
    const { right, y, scale } = button.width < NARROW ? LOCK_CORNER : LOCK_PLACE;
    const lock = button.addChildInBtn(new Image(LOCK));
    lock.scale.set(scale, scale);
    lock.anchors = { right, top: y };
    this.locks.set(button, lock);
  }

  removeLockIcon(index: number): void {
    const button = this.getBtn(index);
    if (!button) return;
    this.locks.get(button)?.removeFromParent();
    this.locks.delete(button);
  }

  /** The others close the gap; `layoutVisibleBtn` follows when all are as they should be. */
  setBtnVisibleByIndex(index: number, visible: boolean): void {
    const button = this.getBtn(index);
    if (button) button.visible = visible;
  }

  setBtnLabByIndex(index: number, label: string): void {
    const button = this.getBtn(index);
    if (button) button.label = label;
  }

  layoutVisibleBtn(): void {
    this.drawLines();
  }

  private markEnds(): void {
    // The tabs may have just come, and stand nowhere yet.
    this.row.arrange();
    const { scrollH, width } = this.scroller;
    const dots = this.buttons.filter((tab) => tab.visible && tab.marked).map((tab) => tab.x + tab.width - DOT.right);
    const isBeyond = [dots.some((x) => x < scrollH), dots.some((x) => x + DOT.right / 2 > scrollH + width)];
    isBeyond.forEach((isNeeded, end) => {
      if (isNeeded) this.ends[end] ??= this.addChild(ThingTipIcon.getSelf());
      const dot = this.ends[end];
      if (!dot) return;
      if (isNeeded) dot.setNum(0);
      dot.visible = isNeeded;
      dot.position.set(end ? width - DOT.right : 0, DOT.y);
    });
  }

  /** They stand between words; the chosen tab has edges of its own. */
  private drawLines(): void {
    const shown = this.buttons.filter((button) => button.visible);
    shown.forEach((button, i) => {
      const next = shown[i + 1];
      button.separate(next !== undefined && !button.selecte && !next.selecte, this.gap);
    });
  }

  private makeButton(): StateButton {
    const { upColour, selectedColour } = this;
    const button = this.row.addChild(new StateButton(this.look));
    if (upColour !== undefined) button.setLabelColors(upColour, selectedColour);
    button.addEventListener(StateButton.SELECT, this.onSelect, this);
    return button;
  }

  private discard(button: StateButton): void {
    this.locks.delete(button);
    button.removeFromParent();
    button.dispose();
  }

  /** What has the selected tab in the middle, or as near to it as the ends of the row allow. */
  private get scrollToChosen(): number {
    const { row, scroller } = this;
    const { x = 0, width = 0 } = this.getBtn(this.chosen) ?? {};
    const end = Math.max(0, row.contentWidth - scroller.width);
    return Math.min(Math.max(0, x + (width - scroller.width) / 2), end);
  }

  /** The row follows the player, who so finds the tabs that there was no room for. */
  private onSelect({ target }: EngineEvent): void {
    this.index = this.buttons.indexOf(target as StateButton);
    tween(this.scroller, { replace: true }).to({ scrollH: this.scrollToChosen }, GLIDE_TIME, ease.quad.out);
  }
}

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
/** The place of the lock on a narrow tab. It is in the corner, since the label needs the whole width. */
const LOCK_CORNER = { right: 2, y: -2, scale: 0.6 };
const NARROW = 100;
/** The free space beside a label. */
const LABEL_MARGIN = 4;
/** The place of a red dot: its distance to the right edge of a tab or of the bar, and its y at the ends of the bar. */
const DOT = { right: 28, y: 0 };

/** The usual size of tabs. */
export const WIDE_TABS = { width: 152, height: 56, gap: -1 };

/** A row of tabs. It can be scrolled if there isn't enough space for all of them. */
export class TabBar extends Group {
  /** Sent when another tab is selected. `index` is the new one. */
  static readonly TAB_CHANGE = 'TAB_CHANGE';

  readonly scroller: Scroller;
  private readonly row = new Group();
  private readonly buttons: StateButton[] = [];
  private readonly locks = new Map<StateButton, Image>();
  /**
   * Red dots at the left and the right end of the bar. They are shown if a tab with a red dot is scrolled out of view.
   */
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
    // The scroller may be higher than the tabs. It takes no touches itself, so that it doesn't block what is below
    // them.
    this.scroller.touchArea = false;
    this.scroller.addEventListener(EngineEvent.CHANGE, this.markEnds, this);
  }

  get length(): number {
    return this.buttons.length;
  }

  /** The index of the selected tab. −1 if there are no tabs. */
  get index(): number {
    return this.chosen;
  }

  /** Selects a tab as if the player had tapped it. */
  set index(value: number) {
    if (value === this.chosen) return;
    this.changeIndexOnly(value);
    this.dispatchEventWith(TabBar.TAB_CHANGE);
  }

  /** Selects a tab without sending an event. */
  changeIndexOnly(index: number): void {
    this.chosen = index;
    this.buttons.forEach((button, i) => {
      if (button.selecte !== (i === index)) button.selecte = i === index;
    });
    this.drawLines();
  }

  /** Replaces the tabs. The selected index stays the same if it still exists. */
  setTabs(tabs: readonly TabData[]): void {
    for (const button of this.buttons.splice(tabs.length)) this.discard(button);
    tabs.forEach((tab, i) => {
      this.buttons[i] ??= this.makeButton();
      const button = this.buttons[i];
      button.setSize(tab.width, tab.height ?? BUTTON_HEIGHT);
      if (tab.labelSize) button.labelSize = tab.labelSize;
      this.setBtnLabByIndex(i, tab.label);
    });
    this.changeIndexOnly(tabs.length ? Math.min(Math.max(this.chosen, 0), tabs.length - 1) : -1);
  }

  getTabBtns(): readonly StateButton[] {
    return this.buttons;
  }

  getBtn(index: number): StateButton | null {
    return this.buttons[index] ?? null;
  }

  /** Sets the size of the visible part. Without it, the bar is as long as its tabs. */
  setScrollerSize(width: number, height: number): void {
    this.scroller.width = width;
    this.scroller.height = height;
  }

  /** Scrolls to the selected tab. */
  jumpToSelectButton(): void {
    this.row.arrange();
    this.scroller.stopAnimation();
    this.scroller.scrollH = this.scrollToChosen;
  }

  /** Shows a red dot on a tab, with a number if one is given. */
  showTipIcon(index: number, text: string | number | null = '', dx = 0, dy = 0): void {
    this.getBtn(index)?.addBubble(text, dx, dy);
    oncePerFrame(this.markEnds, this);
  }

  hidTipIcon(index: number): void {
    this.getBtn(index)?.removeBubble();
    oncePerFrame(this.markEnds, this);
  }

  /** Shows a lock on a tab. The tab still sends events for taps. */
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

  /** Shows or hides a tab. The other tabs close the gap. Call `layoutVisibleBtn` after the last change. */
  setBtnVisibleByIndex(index: number, visible: boolean): void {
    const button = this.getBtn(index);
    if (button) button.visible = visible;
  }

  /** Writes a tab's label. It gets smaller if it is wider than the tab. */
  setBtnLabByIndex(index: number, label: string): void {
    const button = this.getBtn(index);
    if (!button) return;
    button.label = label;
    button.labelRoom = button.width + Math.min(0, this.gap) - 2 * LABEL_MARGIN;
  }

  layoutVisibleBtn(): void {
    this.drawLines();
  }

  private markEnds(): void {
    // The tabs may be new, so they have to be placed first.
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

  /** Draws lines between the tabs, but not next to the selected one, which has its own background. */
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

  /** The scroll position at which the selected tab is in the middle, or as near to it as possible. */
  private get scrollToChosen(): number {
    const { row, scroller } = this;
    const { x = 0, width = 0 } = this.getBtn(this.chosen) ?? {};
    const end = Math.max(0, row.contentWidth - scroller.width);
    return Math.min(Math.max(0, x + (width - scroller.width) / 2), end);
  }

  /** The row scrolls to the selected tab, so that the player also sees the tabs next to it. */
  private onSelect({ target }: EngineEvent): void {
    this.index = this.buttons.indexOf(target as StateButton);
    tween(this.scroller, { replace: true }).to({ scrollH: this.scrollToChosen }, GLIDE_TIME, ease.quad.out);
  }
}

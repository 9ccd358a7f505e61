import { sizeSet } from '#engine/display/asDisplay';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { List } from '#engine/list/List';
import { Scroller } from '#engine/list/Scroller';
import { Clock } from '#engine/time/Clock';
import { TabBar } from './TabBar';

/** No dialog gets lower, and a smaller gap isn't worth a change. */
const LEAST_HEIGHT = 320;
const LEAST_GAP = 24;
/** A list that takes less of its dialog isn't what the dialog is there for. */
const MAIN_SHARE = 0.35;
/** Milliseconds for which more rows may still be on their way. */
const SETTLE_TIME = 300;
/** The names of items hang below them, which their size doesn't count. */
const HANGING = 32;
/** By how much parts may lie over each other. */
const SLOP = 8;

/**
 * Dialogs are drawn for a list that is full. One with a few rows is made lower by what its list leaves empty; what
 * stands below the list moves up. While the dialog is open it only grows: a row that leaves would otherwise pull the
 * next button away from under the finger.
 */
export class ContentFit {
  /** By how much the dialog is lower than it was drawn. */
  cut = 0;
  private readonly scrollers = new Set<Scroller>();
  /** The list that has given way. */
  private squeezed: Scroller | null = null;
  private mayShrink = true;
  private timer = 0;
  private isOff = false;

  constructor(
    private readonly window: Group,
    private readonly heightOf: () => number,
    private readonly resize: () => void,
  ) {
    window.addEventListener(Scroller.LENGTH, ({ target }) => this.onLength(target as Scroller));
  }

  /** The dialog opens. */
  restart(): void {
    Clock.getInstance().clearTimeout(this.timer);
    this.timer = 0;
    this.mayShrink = true;
    this.update();
  }

  /** The dialog sizes itself. */
  stop(): void {
    this.isOff = true;
    this.update();
  }

  private onLength(scroller: Scroller): void {
    this.scrollers.add(scroller);
    // Tabs would jump whenever another one is chosen.
    if (scroller.parent instanceof TabBar) this.isOff = true;
    this.update();
  }

  private update(): void {
    const main = this.isOff ? null : this.findMain();
    const cut = main ? this.excessOf(main) : 0;
    if (cut > this.cut && !this.mayShrink) return;
    if (main && main.contentSize.height > 0)
      this.timer ||= Clock.getInstance().setTimeout(this.settle, this, SETTLE_TIME);
    const change = cut - this.cut;
    if (!change) return;
    const list = main ?? this.squeezed;
    this.cut = cut;
    if (list) squeeze(list, this.window, change);
    this.squeezed = cut ? list : null;
    this.resize();
  }

  private settle(): void {
    this.mayShrink = false;
  }

  /** The one list that fills the dialog; beside another one it stays as it is. */
  private findMain(): Scroller | null {
    const least = this.heightOf() * MAIN_SHARE;
    const found = [...this.scrollers].filter(
      (scroller) => this.fullHeightOf(scroller) >= least && this.isColumn(scroller),
    );
    return found.length === 1 ? found[0] : null;
  }

  private isColumn(scroller: Scroller): boolean {
    if (scroller.scrollPolicyV === 'off' || (scroller instanceof List && scroller.arrangement.sideways)) return false;
    let at: DisplayObject | null = scroller;
    while (at && at !== this.window) {
      if (!at.visible || (at !== scroller && at instanceof Scroller)) return false;
      at = at.parent;
    }
    return at !== null;
  }

  private fullHeightOf(scroller: Scroller): number {
    return scroller.height + (scroller === this.squeezed ? this.cut : 0);
  }

  private excessOf(scroller: Scroller): number {
    const { height } = scroller.contentSize;
    const below = scroller instanceof List ? 0 : HANGING;
    const gap = Math.floor(this.fullHeightOf(scroller) - height - below);
    return height > 0 && gap >= LEAST_GAP ? Math.max(0, Math.min(gap, this.heightOf() - LEAST_HEIGHT)) : 0;
  }
}

/** Takes so much from the height of the list and of all that it stands in or on; what lies below it moves up. */
function squeeze(list: DisplayObject, window: DisplayObject, by: number): void {
  let top = list.y;
  let bottom = top + list.height;
  shorten(list, by);
  for (let child = list; child !== window && child.parent; child = child.parent) {
    const { parent } = child;
    for (const other of parent.children) {
      if (other === child || followsEnd(other)) continue;
      if (other.y >= bottom - SLOP) other.y -= by;
      else if (other.y <= top + SLOP && other.y + other.height >= bottom - SLOP) shorten(other, by);
    }
    if (parent === window) return;
    top += parent.y;
    bottom += parent.y;
    shorten(parent, by);
  }
}

function shorten(object: DisplayObject, by: number): void {
  const { height } = sizeSet(object);
  if (!followsEnd(object) && !Number.isNaN(height)) object.height = height - by;
}

function followsEnd({ anchors }: DisplayObject): boolean {
  const { bottom, fromBottom, verticalCenter, percentHeight, share } = anchors ?? {};
  return (bottom ?? fromBottom ?? verticalCenter ?? percentHeight ?? share) !== undefined;
}

/*
 * Lays out a hero's head and a number of items as one centred grid in a popup window. The head
 * isn't among the items, so showPanel2 counts one place more than there are items and moves the
 * items on by one. A call of showPanel2 both opens the window and fills it.
 */
import { single } from '#engine/base/single';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HeroHeadItem } from '#ui/item/HeroHeadItem';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HeroManager } from '../own/HeroManager';

const PER_LINE = 4;
const PITCH = { x: 120, y: 136 };
const HEAD_EDGE = 11;

/**
 * Shows what the player gets back after a transfer: the source as he originally was, and the copies that he had
 * absorbed.
 */
export class HeroTransferGetPropPanel extends PopPanel {
  gGroupItems: Group;
  gItems: PropRow;
  gBtnSure: SimpleButton;
  private gHead: HeroHeadItem;

  constructor() {
    super('skins.heroTransferGetPropPanel', Frame.BARE);
  }

  static getInstance(): HeroTransferGetPropPanel {
    return single(HeroTransferGetPropPanel);
  }

  protected override configUI(): void {
    this.gHead = this.gGroupItems.addChild(new HeroHeadItem());
    this.gHead.y = HEAD_EDGE;
    this.onTap(this.gBtnSure, this.close);
  }

  showPanel2(items: readonly PropLike[], heroId: number): void {
    this.open();
    this.gHead.data = { heroId, name: HeroManager.getInstance().getHeroConfigData(heroId)?.colorName };
    // The hero's head takes the first place, before the items.
    const places = items.length + 1;
    // Fewer than four places are centred: two items and the head make 3 places, so the row starts
    // at (4 - 3) * 120 / 2 = 60.
    const left = (Math.max(0, PER_LINE - places) * PITCH.x) / 2;
    this.gHead.x = left + HEAD_EDGE;
    // With four items, the last one has index 3 and gets column (3 + 1) % 4 = 0 of the second row,
    // at y 136.
    this.gItems.show(items, (cell, at) =>
      cell.position.set(left + ((at + 1) % PER_LINE) * PITCH.x, Math.floor((at + 1) / PER_LINE) * PITCH.y),
    );
    this.gGroupItems.scrollV = 0;
    this.gGroupItems.height = Math.ceil(places / PER_LINE) * PITCH.y;
  }
}

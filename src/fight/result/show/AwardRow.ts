import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { ease } from '#engine/time/ease';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import { Cues, sized } from './Cues';

const SPARKLE = 1513;
const CELL = 112;
const RUN_UP = 650;
const STAGGER = 120;

/** The awards of a fight. They slide in one by one. A few are centred, and many can be scrolled. */
export class AwardRow extends BaseContainer {
  gScroller: Scroller;
  gGroup: Group;
  gRow: PropRow;
  private readonly cues = new Cues();

  constructor() {
    super('skins.resultAwardRow');
    Effect.preLoadEffect(SPARKLE);
  }

  /** `onShown` runs when the last visible item has arrived, or at once if there are none. */
  show(items: readonly PropLike[], onShown: () => void): void {
    const { cues, gRow, gScroller } = this;
    this.clear();
    const lastInSight = Math.min(items.length, Math.ceil(gScroller.width / CELL)) - 1;
    gRow.show(items, (cell, i) => {
      const x = (i + 0.5) * CELL;
      const delay = STAGGER * Math.min(i, lastInSight);
      cell.pivot.set(CELL / 2);
      cell.position.set(x + RUN_UP, CELL / 2);
      cell.alpha = 0;
      cues
        .move(cell)
        .wait(300 + delay)
        .to({ x, alpha: 1 }, 400, ease.circ.out)
        .to(sized(1.1), 300)
        .to(sized(1), 300, ease.back.out);
      cues.after(400 + delay, () => cues.play(SPARKLE, cell, CELL / 2, CELL / 2));
    });
    gRow.centerIn(gScroller.width);
    if (items.length) cues.after(400 + STAGGER * lastInSight, onShown);
    else onShown();
  }

  clear(): void {
    this.cues.stop();
    this.gRow.show([]);
    this.gGroup.scrollH = 0;
  }

  override deActive(): void {
    super.deActive();
    this.clear();
  }
}

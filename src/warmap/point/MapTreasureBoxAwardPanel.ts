/*
 * Shows the awards of an opened box as a row of cells that shrink into place. The cells are
 * borrowed, so `settleCells` undoes the changed scale and pivot both before a new row is shown and
 * on closing.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

const CELL_MIDDLE = 56;
const MOST_WIDTH = 478;

/** Shows what was in a treasure box of the map. */
export class MapTreasureBoxAwardPanel extends PopPanel {
  gTitle: Image;
  gBox: Image;
  gScroller: Scroller;
  gContent: Group;
  gAwards: PropRow;
  gBtnOk: SimpleButton;

  constructor() {
    super('skins.MapTreasureBoxAwardPanelSkin', Frame.BARE);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnOk, this.close);
  }

  showPanel(level: number, awards: readonly PropLike[] = []): void {
    this.open();
    this.gTitle.load('mapTreasureBox_json', `mapTreasureBoxTitle${level}_png`);
    this.gBox.load('mapTreasureBox_json', `mapTreasureBoxOpen${level}_png`);
    // A second call without a close in between would otherwise find cells still in motion.
    this.settleCells();
    this.gAwards.show(awards.map(({ tid, count }) => ({ tid, count })));
    for (const cell of this.gAwards.cells) {
      // The pivot moves to the middle so that the cell scales around its centre. The position
      // moves by the same 56 to make up for it.
      cell.pivot.set(CELL_MIDDLE);
      cell.position.set(cell.x + CELL_MIDDLE, CELL_MIDDLE);
      cell.scale.set(2);
      tween(cell.scale).to({ x: 0.6, y: 0.6 }, 200, ease.quad.in).to({ x: 1, y: 1 }, 100, ease.quad.in);
    }
    // With a pitch of 120, three awards give 372, and four give 492, which is cut to 478.
    this.gScroller.width = Math.min(MOST_WIDTH, this.gAwards.pitchX * awards.length + 12);
    this.gContent.scrollH = 0;
  }

  override close(): void {
    // The cells are reset while the row still holds them, before it is emptied.
    this.settleCells();
    this.gAwards.show([]);
    super.close();
  }

  /** Resets the cells, since they go back to a pool that other views use. */
  private settleCells(): void {
    for (const cell of this.gAwards.cells) {
      stopTweens(cell.scale);
      cell.scale.set(1);
      cell.pivot.set(0);
    }
  }
}

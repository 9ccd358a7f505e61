/*
 * Creates its board on the first `refresh`, with the page's size at that moment, and keeps it;
 * subclasses supply the row class and the data, and `showFromTop` clears the board before drawing
 * again.
 */
import { LivePage } from '#ui/window/LivePage';
import { RankBoard, type Ranking } from './RankBoard';
import type { RankRow } from './RankRow';

/** A page with a ranking that is redrawn when its data changes. */
export abstract class LiveRankPage extends LivePage {
  private gBoard?: RankBoard;

  protected abstract get Row(): typeof RankRow;
  protected abstract ranking(): Ranking;

  protected refresh(): void {
    this.gBoard ??= Object.assign(this.addChild(new RankBoard()), {
      Row: this.Row,
      width: this.width,
      height: this.height,
      anchors: { top: 0, bottom: 0 },
    });
    this.gBoard.show(...this.ranking());
  }

  protected showFromTop(): void {
    this.gBoard?.show(null);
    this.refresh();
  }
}

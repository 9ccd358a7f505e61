import { LivePage } from '#ui/window/LivePage';
import { RankBoard } from './RankBoard';

/** A page with a ranking that is redrawn when its data changes. */
export abstract class LiveRankPage extends LivePage {
  private gBoard?: RankBoard;

  protected abstract draw(board: RankBoard): void;

  protected refresh(): void {
    this.gBoard ??= Object.assign(this.addChild(new RankBoard()), {
      width: this.width,
      height: this.height,
      anchors: { top: 0, bottom: 0 },
    });
    this.draw(this.gBoard);
  }

  protected showFromTop(): void {
    this.gBoard?.show(null);
    this.refresh();
  }
}

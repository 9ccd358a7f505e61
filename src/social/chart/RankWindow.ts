import type { BusEvent } from '#core/bus/EventName';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { RankBoard } from './RankBoard';
import type { RankRow } from './RankRow';

/** The arguments for `RankBoard.show`. The entries are null until the server has sent them. */
export type Ranking = Parameters<RankBoard['show']>;

/** The ranking of a challenge. The code that opens this window has to ask the server for the ranking. */
export abstract class RankWindow extends PopPanel {
  gBoard: RankBoard;

  /** `event` is sent on the bus when the ranking has come. */
  constructor(
    titleId: number,
    private readonly event: BusEvent,
    Row: typeof RankRow,
  ) {
    super('skins.RankWindow', Frame.DIALOG);
    this.setSubImgTitle(titleId);
    this.gBoard.Row = Row;
  }

  protected abstract ranking(): Ranking;

  override active(): void {
    super.active();
    this.listen(this.event, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    this.gBoard.show(...this.ranking());
  }
}

import type { BusEvent } from '#core/bus/EventName';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { RankBoard, Ranking } from './RankBoard';
import type { RankRow } from './RankRow';

/** A dialog with a ranking. The code that opens it has to ask the server for the ranking. */
export abstract class RankWindow extends PopPanel {
  gBoard: RankBoard;

  /** `event` is sent on the bus when the ranking has come. A skin of your own needs a `RankBoard` with the id `gBoard`. */
  constructor(
    titleId: number,
    private readonly event: BusEvent,
    Row: typeof RankRow,
    skin = 'skins.RankWindow',
  ) {
    super(skin, Frame.DIALOG);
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

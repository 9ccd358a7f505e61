import type { BusEvent } from '#core/bus/EventName';
import type { CellSource } from '#engine/list/List';
import { LumScroller } from '#ui/list/LumScroller';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

const TEXT_EMPTY = 58028;
const TITLE = 279;
const HINT_WIDTH = 322;

/** Fills the list of a log, or says that there is none. */
export function showLog(list: LumScroller, logs: readonly unknown[]): void {
  list.updateData(logs);
  // The list has a hint of its own for the case that it is empty. This one lies in the same place and replaces it.
  BeautyTipsManager.showIfNone(list, logs.length, TEXT_EMPTY, (list.width - HINT_WIDTH) / 2, 120);
}

/** A mode's log in a dialog. It asks for the log each time that it opens. Entries count as read when they arrive. */
export abstract class PvpLogWindow extends PopPanel {
  private readonly gList: LumScroller;

  /** `event` is sent on the bus when the log has come. */
  constructor(
    Row: CellSource,
    private readonly event: BusEvent,
  ) {
    super('', Frame.DIALOG);
    this.setSize(588, 687);
    this.setSubImgTitle(TITLE);
    this.gList = this.addChild(new LumScroller(Row, 564, 610, 0, 6));
    this.gList.position.set(12, 62);
  }

  protected abstract askForLogs(): void;
  protected abstract markRead(): void;
  protected abstract logs(): readonly unknown[];

  override active(): void {
    super.active();
    this.listen(this.event, this.onLogs);
    this.gList.updateData(this.logs(), true);
    this.askForLogs();
  }

  private onLogs(): void {
    this.markRead();
    showLog(this.gList, this.logs());
  }
}

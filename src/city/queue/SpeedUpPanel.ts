import { TimeUtil } from '#core/date/TimeUtil';
import { Timer } from '#core/time/Timer';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { BagManager } from '#items/bag/BagManager';
import type { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { SpeedUpJob } from './SpeedUpJob';

const TEXT_NEARLY_DONE = 13102;
const TEXT_DONE = 13103;
/** With this many seconds left the window doesn't open, as the job would end before the player has chosen. */
const TOO_LATE = 3;
const WIDTH = 600;
const LIST_HEIGHT = 520;
const BELOW_LIST = 20;

export type SpeedUpWay = BaseContainer & { refresh(): void; isLastItem?: boolean };

/** The base for windows with a job's countdown and the ways to shorten it. The window closes when the job ends. */
export abstract class SpeedUpPanel<Job extends SpeedUpJob, Way extends SpeedUpWay> extends PopPanel {
  gBar: ProgressBar;
  gTxtTime: Label;
  gScroll: Scroller;
  gRows: Group;
  protected job: Job;
  protected rows: Way[] = [];
  /** The items of the current rows. */
  private shown: number[] = [];

  constructor(skinName: string) {
    super(skinName, Frame.DIALOG);
    this.setSize(WIDTH, this.height);
  }

  protected showFor(job: Job): void {
    if (job.left <= TOO_LATE) {
      Message.say(TEXT_NEARLY_DONE);
      return;
    }
    this.close();
    this.job = job;
    this.fillHead();
    this.refresh();
    this.open();
  }

  /** Override this to show what the job is about. */
  protected abstract fillHead(): void;

  /** The items for which there is a row now. */
  protected chooseWays(): readonly number[] {
    return this.job.ways;
  }

  protected abstract makeRow(tid: number): Way;

  /** Called when the rows have been replaced. */
  protected onRowsChanged(): void {}

  override active(): void {
    super.active();
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.refresh);
    // The numbers change every second. Updating them twice a second keeps the change regular.
    Timer.add(1, 0, this, this.refresh);
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.refresh);
    this.dropRows();
  }

  /** Also call this when the job has changed. */
  protected refresh(): void {
    const { left, total } = this.job;
    if (!left) {
      Message.say(TEXT_DONE);
      this.close();
      return;
    }
    this.gTxtTime.text = TimeUtil.getTimeStrBySeconds7(left);
    this.gBar.maximum = total;
    this.gBar.value = total - left;
    const ways = this.chooseWays();
    // An item that is too large for the remaining time keeps its row. Otherwise the next row would move under the finger
    // that has just used an item. Only when a single way is left, such as the free one, the other rows go.
    if (ways.length === 1 && this.shown.length > 1) this.dropRows();
    const more = ways.filter((tid) => !this.shown.includes(tid));
    if (more.length) this.addRows(more);
    for (const row of this.rows) row.refresh();
  }

  private addRows(tids: readonly number[]): void {
    const { gScroll, rows, shown } = this;
    for (const tid of tids) rows.push(this.gRows.addChild(this.makeRow(tid)));
    for (const [at, row] of rows.entries()) row.isLastItem = at === rows.length - 1;
    shown.push(...tids);
    if (!this.isPop) {
      gScroll.stopAnimation();
      gScroll.scrollV = 0;
      gScroll.height = Math.min(
        LIST_HEIGHT,
        rows.reduce((sum, row) => sum + row.height, 0),
      );
      this.setSize(WIDTH, gScroll.y + gScroll.height + BELOW_LIST);
    }
    this.onRowsChanged();
  }

  private dropRows(): void {
    this.shown = [];
    for (const row of this.rows.splice(0)) {
      row.removeFromParent();
      row.dispose();
    }
  }
}

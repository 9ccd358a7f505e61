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
/** With no more seconds left, the job would end before the player has chosen. */
const TOO_LATE = 3;
const WIDTH = 600;
const LIST_HEIGHT = 520;
const BELOW_LIST = 20;

export type SpeedUpWay = BaseContainer & { refresh(): void; isLastItem?: boolean };

/** A window that counts a job down above the ways to shorten it, and closes when the job has ended. */
export abstract class SpeedUpPanel<Job extends SpeedUpJob, Way extends SpeedUpWay> extends PopPanel {
  gBar: ProgressBar;
  gTxtTime: Label;
  gScroll: Scroller;
  gRows: Group;
  protected job: Job;
  protected rows: Way[] = [];
  /** The items of the rows, as one text. */
  private shown = '';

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

  /** Says what the job is for. */
  protected abstract fillHead(): void;

  /** The items to have a row for, at this moment. */
  protected chooseWays(): readonly number[] {
    return this.job.ways;
  }

  protected abstract makeRow(tid: number): Way;

  /** There are other rows than before. */
  protected onRowsChanged(): void {}

  override active(): void {
    super.active();
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.refresh);
    // Twice a second, or the numbers would come at uneven intervals.
    Timer.add(1, 0, this, this.refresh);
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.refresh);
    this.dropRows();
  }

  /** For the listeners of the job's own news. */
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
    if (ways.join() !== this.shown || !this.isPop) this.buildRows(ways);
    for (const row of this.rows) row.refresh();
  }

  private buildRows(tids: readonly number[]): void {
    const { gScroll, y } = this;
    this.dropRows();
    this.shown = tids.join();
    this.rows = tids.map((tid) => this.gRows.addChild(this.makeRow(tid)));
    if (tids.length) this.rows[tids.length - 1].isLastItem = true;
    gScroll.stopAnimation();
    gScroll.scrollV = 0;
    gScroll.height = Math.min(
      LIST_HEIGHT,
      this.rows.reduce((sum, row) => sum + row.height, 0),
    );
    this.setSize(WIDTH, gScroll.y + gScroll.height + BELOW_LIST);
    if (this.isPop) {
      // The head stays where the player is looking at it.
      this.y = y;
      this.dreawMask();
    }
    this.onRowsChanged();
  }

  private dropRows(): void {
    for (const row of this.rows.splice(0)) {
      row.removeFromParent();
      row.dispose();
    }
  }
}

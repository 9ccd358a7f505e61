/*
 * Keeps the list of daily tasks, the liveness bar and its boxes in step with `TaskManager` while
 * the page is active. A reset assigns the boxes their thresholds and fills the bar from zero; an
 * update moves it on from where it stands. Both go through `fill`, whose tween changes `gFill`,
 * and `drawBar` derives the bar, its head, the number and the boxes from that one value.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { PopTabView } from '#ui/base/PopTabView';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import type { DailyTaskVo } from '../DailyTaskVo';
import { TaskManager } from '../TaskManager';
import { DailyTaskItem } from './DailyTaskItem';
import { DailyTaskProgressPoint } from './DailyTaskProgressPoint';

const BOX_COUNT = 5;
const FILL_TIME = 1000;

/** The page with the daily tasks, and above them the bar with today's liveness. */
export class DailyTaskView extends PopTabView {
  gImgTop: Image;
  gTxtValue: Label;
  gBar: ProgressBar;
  gImgBarHead: Image;
  gGroupPoints: Group;
  private gPoints: DailyTaskProgressPoint[];
  private gList: LumScroller;
  /** The value at which the bar is drawn now. A tween moves it to its new value. */
  private gFill: { value: number };

  constructor() {
    super('skins.DailyTaskView');
  }

  protected override configUI(): void {
    this.gImgTop.loadByURL(UrlManager.getDayTaskBg());
    this.gList = this.addChild(new LumScroller(DailyTaskItem, 612, 0, 0, 6));
    // Tells the list which task a row stands for, by id instead of by position.
    this.gList.idOf = ({ id }: DailyTaskVo) => id;
    this.gList.anchors = { left: 14, top: 398, bottom: 26 };
    this.gFill = { value: 0 };
    // The bar counts in its own width, so that its value is also the distance of the head from its
    // left end.
    this.gBar.maximum = this.gBar.width;
    this.gPoints = Array.from({ length: BOX_COUNT }, (_, i) => {
      const point = this.gGroupPoints.addChild(new DailyTaskProgressPoint());
      // On a bar 500 wide the boxes are centred at 100, 200, 300, 400 and 500, the last one on the
      // bar's end.
      point.x = (this.gBar.width * (i + 1)) / BOX_COUNT - point.width / 2;
      return point;
    });
  }

  override active(): void {
    super.active();
    const tasks = TaskManager.getInstance();
    this.listen(tasks, TaskManager.DAILY_TASK_RESET, this.reset);
    this.listen(tasks, TaskManager.DAILY_TASK_UPDATE, this.onTaskChanged);
    this.listen(tasks, TaskManager.DAILY_TASK_GETREWARD_SUCC, ({ data: threshold }) => {
      // A threshold that no box has is simply passed over. The bar is drawn again afterwards
      // because the box has to show that it is taken, though the liveness hasn't changed.
      this.gPoints.find(({ num }) => num === threshold)?.burst();
      this.drawBar();
    });
    // Brings the page up to date with what changed while it wasn't listening, and fills the list
    // before its rows slide in.
    this.reset();
    this.gList.slideIn();
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this.gFill);
  }

  private reset(): void {
    const tasks = TaskManager.getInstance();
    const thresholds = tasks.getDailyTaskLivenessArr();
    this.gPoints.forEach((point, i) => {
      // The first threshold gets no box, so box `i` takes entry `i + 1`. With `[0, 10, 30]` the
      // first two boxes are shown; the others are hidden and get an infinite threshold, which no
      // claim can match.
      point.visible = i + 1 < thresholds.length;
      point.num = thresholds[i + 1] ?? Number.POSITIVE_INFINITY;
    });
    // The boxes need their new thresholds before this is drawn. Drawing at 0 at once clears the
    // old state before the tween starts.
    this.gFill.value = 0;
    this.drawBar();
    this.fill();
    this.gList.updateData(tasks.getDailyTaskList(), true);
  }

  private onTaskChanged(): void {
    this.fill();
    this.gList.updateData(TaskManager.getInstance().getDailyTaskList());
  }

  private fill(): void {
    const value = TaskManager.getInstance().dailyTaskRewardValue;
    // An update may come while the bar is still moving. The old tween has to end, or two of them
    // would pull at the same value.
    stopTweens(this.gFill);
    tween(this.gFill, { onStep: () => this.drawBar() }).to({ value }, FILL_TIME);
  }

  /**
   * All boxes have the same distance, although the steps between them differ. So each part of the bar is filled at its
   * own rate.
   */
  private drawBar(): void {
    const { value } = this.gFill;
    let stretches = 0;
    let from = 0;
    for (const point of this.gPoints) {
      // The hidden boxes are all at the end, so nothing after the first of them counts.
      if (!point.visible) break;
      // With boxes at 10 and 30 and a value of 20, the first stretch is full and the second is (20
      // - 10) / (30 - 10) = 0.5. That makes 1.5 stretches, or 150 of a bar 500 wide. The limits
      // keep a stretch not yet reached at 0 and a passed one at 1.
      stretches += Math.max(0, Math.min(1, (value - from) / (point.num - from)));
      from = point.num;
      // The box gets the moving value and not the final one, so it changes when the bar reaches
      // it.
      point.update(value);
    }
    this.gBar.value = (this.gBar.width * stretches) / BOX_COUNT;
    this.gImgBarHead.x = this.gBar.x + this.gBar.value;
    this.gImgBarHead.visible = value > 0;
    // The tween passes through fractions; 9.2 is shown as 10.
    this.gTxtValue.text = `${Math.ceil(value)}`;
  }
}

/*
 * Shows the event's window: a scrolling list of tasks, a row for the final award below its own
 * holder, and the time left. The panel keeps no state of its own: on opening and after each of the
 * two award updates, updateView reads tasks, states and end time afresh from KingsComeManager. A
 * claim only sends a bus event, and the rows change when the update event comes back.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { listParam } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { LumScroller } from '#ui/list/LumScroller';
import { countDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { type Claim, ClaimRow } from '../shared/ClaimRow';
import { ClaimState, claimOrder } from '../shared/ClaimState';
import { KingsComeManager } from './KingsComeManager';
import type { KingsComeTaskCfgListVo } from './KingsComeTaskCfgListVo';
import { KingsComeTaskItem } from './KingsComeTaskItem';

const TITLE = 7731200;
const TEXT_FINAL = 7731200;
const TEXT_FINISH_ALL = 7731201;
const TEXT_TIME_LEFT = 1000470;
const PARAM_FINAL_AWARD = 7731200;
const TASK_GAP = 2;

const kings = () => KingsComeManager.getInstance();

/** The row with the final award. */
export class KingsComeFinalItem extends ClaimRow<ClaimState> {
  constructor() {
    super('skins.kingsComeFinalItem');
  }

  protected describe(state: ClaimState): Claim {
    // The table holds pairs, so a cell [[5, 10]] becomes one award with tid 5 and count 10.
    const awards = listParam<[tid: number, count: number]>(PARAM_FINAL_AWARD);
    return {
      title: LanguageUtil.getLanguage(TEXT_FINAL),
      awards: awards.map(([tid, count]) => ({ tid, count })),
      state,
      progress: [kings().getFinishTaskCount(), kings().getTaskStatusList().size],
      lockedHint: LanguageUtil.getLanguage(TEXT_FINISH_ALL),
      // Nothing is marked as claimed here. The row changes once KINGS_COME_GET_FINAL_AWARD_UPDATE
      // makes the panel read finalStatus again.
      claim: () => this.appDispatcher(EventName.KINGS_COME_GET_FINAL_AWARD),
    };
  }
}

export class KingsComePanel extends PopPanel {
  gTxtTime: Label;
  gTaskHolder: Group;
  gFinalHolder: Group;
  readonly gTasks: LumScroller;
  readonly gFinal: KingsComeFinalItem;

  constructor() {
    super('skins.kingsComePanel', Frame.MAIN);
    this.setImgTitle(TITLE);
    const { width, height } = this.gTaskHolder;
    this.gTasks = this.gTaskHolder.addChild(new LumScroller(KingsComeTaskItem, width, height, 0, TASK_GAP));
    // When the window opens again, the list is still where the player had scrolled it.
    this.gTasks.isDeActiveClear = false;
    this.gTasks.anchors = { top: 0, bottom: 0 };
    this.gFinal = this.gFinalHolder.addChild(new KingsComeFinalItem());
  }

  override active(): void {
    super.active();
    this.listen(EventName.KINGS_COME_GET_AWARD_UPDATE, this.updateView);
    this.listen(EventName.KINGS_COME_GET_FINAL_AWARD_UPDATE, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const statuses = kings().getTaskStatusList();
    // A task for which no state has been received counts as locked.
    const order = ({ type }: KingsComeTaskCfgListVo) => claimOrder(statuses.get(type) ?? ClaimState.LOCKED);
    // The list is copied first because sort works in place and would reorder the manager's own
    // list. The sort is stable, so tasks of equal rank keep the manager's order.
    this.gTasks.updateData([...kings().getTaskInfoList()].sort((a, b) => order(a) - order(b)));
    this.gFinal.data = kings().finalStatus;
    countDown(
      this.gTxtTime,
      kings().endTime,
      (left) =>
        LanguageUtil.getLanguage(
          TEXT_TIME_LEFT,
          HtmlUtil.color(TimeUtil.getTimeStrBySeconds4(left), ColorUtil.GREEN_STR),
        ),
      () => this.close(),
    );
  }
}

/*
 * Shows the awards of the mode on three tabs: daily tasks, grades and top ranks. The panel builds
 * a page when its tab is first chosen and keeps it for later visits. The task and grade pages read
 * TotalWarManager when they become active, and the task page also redraws on task events. A claim
 * goes out as an event to the controller, and the answer changes the task record that the row
 * already holds.
 */
import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { ClaimState } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PopTabView } from '#ui/base/PopTabView';
import type { PropRow } from '#ui/item/PropRow';
import { LumScroller } from '#ui/list/LumScroller';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { ChipRow } from '../../shared/ChipRow';
import type { RankRewardVo } from '../../shared/RankRewardVo';
import type { TotalWarTaskVo } from '../data/records';
import type { TotalWarGradeAwardVo } from '../data/rules';
import { totalWar } from '../data/TotalWarManager';
import type { GradeBadge } from '../GradeBadge';
import { TopRankAwardPage } from '../TopRankAwardPage';

const TITLE = 340;
const TAB_TEXTS = [58015, 14465, 14466];

class TotalWarTaskAwardItem extends ClaimRow<TotalWarTaskVo> {
  constructor() {
    super('skins.totalWarTaskAwardItem');
  }

  protected describe(task: TotalWarTaskVo): Claim {
    // A task without a config row gets an empty title, no awards and a target of 0, so the row can
    // be described all the same.
    const { des = '', count = 0, award = [] } = totalWar().getDailyTaskCfgById(task.id) ?? {};
    return {
      title: des,
      awards: award,
      state: task.state,
      progress: [task.num, count],
      go: () => this.appDispatcher(EventName.CLOSE_TOTAL_WAR_AWARD_PANEL),
      // The condition looks at this row's own task, which works because updateTask changes the
      // existing records in place. The reward window waits for the state TAKEN and is left out if
      // the task has no awards.
      claim: () =>
        attempt(EventName.SEND_TOTAL_WAR_TASK_GET, task.id)
          .until(EventName.TOTAL_WAR_TASK_UPDATE, () => task.state === ClaimState.TAKEN)
          .done(() => award.length && GetRewardTipsPanel.show(award)),
    };
  }
}

class TotalWarTaskTabView extends PopTabView {
  private readonly gList = this.addChild(new LumScroller(TotalWarTaskAwardItem, 564, 708, 0, 6));

  override active(): void {
    super.active();
    this.gList.position.set(12, 122);
    // Sorting can move a task to another place in the list, so its id identifies it and not its
    // index.
    this.gList.idOf = ({ id }: TotalWarTaskVo) => id;
    this.listen(EventName.TOTAL_WAR_TASK_SET, this.updateView);
    this.listen(EventName.TOTAL_WAR_TASK_UPDATE, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // The list gets a copy, because sortTasks reorders the manager's array in place.
    this.gList.updateData([...(totalWar().taskVoList ?? [])]);
  }
}

class TotalWarGradeAwardItem extends BaseItemRenderer<TotalWarGradeAwardVo> {
  gGrade: GradeBadge;
  gTxtGrade: Label;
  gAwards: PropRow;

  constructor() {
    super('skins.totalWarGradeAwardItem');
  }

  protected override drawRow(row: TotalWarGradeAwardVo): void {
    // The lowest score of a step stands for the whole step, so the badge and the name below are
    // both worked out from it.
    this.gGrade.score = row.minGradeScore;
    this.gTxtGrade.text = totalWar().getFullGradeName(row.minGradeScore);
    this.gAwards.swap(row.props);
  }
}

class TotalWarGradeAwardTabView extends PopTabView {
  gGrade: GradeBadge;
  gGroupMyAward: PropRow;
  private readonly gList = this.addChild(new LumScroller(TotalWarGradeAwardItem, 552, 546, 0, 4));

  constructor() {
    super('skins.totalWarGradeAwardTabView');
    this.touchArea = false;
    this.gList.position.set(18, 162);
  }

  override active(): void {
    super.active();
    const { myScore, gradeAwardConfigList } = totalWar();
    this.gList.updateData(gradeAwardConfigList, true);
    this.gGrade.score = myScore;
    // If no grade's range contains the score, the row is given an empty list.
    this.gGroupMyAward.swap(totalWar().getGradeAwardVoByScore(myScore)?.props ?? []);
  }
}

class TotalWarTopRankAwardTabView extends TopRankAwardPage {
  protected get rows(): readonly RankRewardVo[] {
    return totalWar().rankAwardConfigList;
  }
}

/**
 * The order must match TAB_TEXTS, since the index of a tab picks its class here.
 */
const PAGES = [TotalWarTaskTabView, TotalWarGradeAwardTabView, TotalWarTopRankAwardTabView];

export class TotalWarAwardPanel extends PopPanel {
  gTabs: ChipRow;
  gGroupPage: Group;
  private readonly pages: PopTabView[] = [];

  constructor() {
    super('skins.totalWarAwardPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.gTabs.offer(
      TAB_TEXTS.map((id) => LanguageUtil.getLanguage(id)),
      (index) => this.turnTo(index),
    );
  }

  showPanel(index: number): void {
    this.turnTo(index);
    this.open();
  }

  private turnTo(index: number): void {
    // `??=` creates the page only on the first visit, so later visits get the same object with its
    // state.
    this.pages[index] ??= new PAGES[index]();
    this.gGroupPage.removeChildren();
    this.gGroupPage.addChild(this.pages[index]);
    this.gTabs.mark(index);
  }
}

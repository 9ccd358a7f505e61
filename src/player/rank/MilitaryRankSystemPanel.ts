/*
 * Shows one rank at a time and lets the player claim task rewards, get promoted and open the
 * salary windows. The carousel holds the rank on show; its callback runs refresh, which passes
 * that rank to the manager, redraws the picture and the bonuses, and has showTasks choose between
 * tasks, promotion and salary. Events from the player's record and the bus redraw the parts they
 * concern. The tutorial builds on this: addGuide reads the cells that showTasks has filled, so
 * drawing has to come first.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { tutorial } from '#guide/tutorial/tutorial';
import { AttConst } from '#hero/att/AttConst';
import type { AttVo } from '#hero/att/AttVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RoleManager } from '../role/RoleManager';
import { SelfPlayerVo } from '../role/SelfPlayerVo';
import { HatCarousel } from './HatCarousel';
import { MilitaryRankManager } from './MilitaryRankManager';
import { MilitaryRankTaskItem } from './MilitaryRankTaskItem';

const TEXT_PROMOTED = 7605101;
const HELP = 3101;
const BONUSES = 3;
const TASKS = 4;
/** The height of the painting on a screen of normal height. On taller screens the painting and the hat are larger. */
const HALL_HEIGHT = 410;
const STAGE = 'NOBILITY_AWARD';
/**
 * The tutorial's steps in this stage. addGuide can switch between them in either direction,
 * depending on whether a reward is ready.
 */
const Step = { CLAIM: 4, GO: 5 } as const;

class BonusRow extends BaseContainer {
  gTxtName: Label;
  gTxtValue: Label;
  gImgArrow: Image;
  gTxtGain: Label;

  constructor() {
    super('skins.militaryRankBonus');
  }

  /** If the player hasn't reached the rank that is shown, `own` is his current bonus. */
  show(bonus: AttVo, own?: AttVo): void {
    const { type, value } = bonus;
    this.gTxtName.text = AttConst.getAttName(type);
    this.gTxtValue.htmlText = AttConst.getAttValue(type, value, null, 0);
    this.gImgArrow.visible = !!own;
    // The gain is the difference to the current bonus: 50 at the shown rank and 30 now give 20.
    // The caller pairs the two by index, so both ranks need their bonuses in the same order of
    // types.
    this.gTxtGain.htmlText = own ? AttConst.getAttValue(type, value - own.value, null, 0, '') : '';
  }

  /**
   * Also clears the arrow and the gain, because a row is reused and would keep those of the rank
   * shown before.
   */
  showMissing(): void {
    this.gTxtName.text = this.gTxtValue.text = 'Error';
    this.gImgArrow.visible = false;
    this.gTxtGain.text = '';
  }
}

/**
 * The window with one rank at a time and its bonuses. For the player's own rank it shows the tasks for the next one,
 * for other ranks the salary.
 */
export class MilitaryRankSystemPanel extends PopPanel {
  gImgBg: Image;
  gImgRank: Image;
  gHatArea: Group;
  gBtnLeft: SimpleButton;
  gBtnRight: SimpleButton;
  gBtnSalary: SimpleButton;
  gBtnAll: SimpleButton;
  gBtnHelp: SimpleButton;
  gBonuses: Group;
  gGroupWork: Group;
  gTasks: Group;
  gBar: Image;
  gGroove: Image;
  gTxtProgress: Label;
  gGroupPromote: Group;
  gBtnPromote: SimpleButton;
  gGroupOther: Group;
  gSalary: PropRow;
  gImgTop: Image;
  gImgPassed: Image;
  gImgAhead: Image;
  private gHats: HatCarousel;
  private gRows: BonusRow[];
  private gCells: MilitaryRankTaskItem[];
  /**
   * The tasks to which the tutorial has pointed. Each is pointed to once, so that a refused claim doesn't block the
   * tutorial.
   */
  private gTaught: Set<MilitaryRankTaskItem>;
  private gProgress: UIProgressBar;

  constructor() {
    super('skins.militaryRankSystemView', Frame.MAIN);
    this.setImgTitle(7605006);
  }

  protected override configUI(): void {
    const hats = new HatCarousel(this.gHatArea, () => this.refresh());
    this.gHats = hats;
    this.gTaught = new Set();
    this.gImgBg.source = UrlManager.getMilitaryRankSystemBg();
    this.gProgress = UIManager.createProgressBar(this.gBar, this.gGroove);
    this.gRows = Array.from({ length: BONUSES }, () => this.gBonuses.addChild(new BonusRow()));
    this.gCells = Array.from({ length: TASKS }, (_, i) => {
      const cell = this.gTasks.addChild(new MilitaryRankTaskItem());
      // The cells fill two columns row by row: the last one, with index 3, stands at 308, 152.
      cell.position.set((i % 2) * 308, Math.floor(i / 2) * 152);
      return cell;
    });
    this.gBtnPromote.addBubble();
    this.onTap(this.gBtnLeft, () => hats.turn(-1));
    this.onTap(this.gBtnRight, () => hats.turn(1));
    this.onTap(this.gBtnSalary, () => this.appDispatcher(EventName.OPEN_MILITARYRANKSALARYEVERYDAY_VIEW));
    this.onTap(this.gBtnAll, () => this.appDispatcher(EventName.OPEN_MILITARYRANKALLPRIVILEGE_VIEW));
    // The tap areas include the names below the buttons.
    for (const button of [this.gBtnSalary, this.gBtnAll]) button.setTouchAreaSize(116, 132);
    this.onTap(this.gBtnHelp, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
    this.onTap(this.gBtnPromote, this.promote);
    // The touches are taken from the whole window, so a swipe needn't begin on the hats.
    this.addEventListener(EngineTouchEvent.TOUCH_BEGIN, ({ stageX }: EngineTouchEvent) => hats.press(stageX));
    this.addEventListener(EngineTouchEvent.TOUCH_MOVE, ({ stageX }: EngineTouchEvent) => hats.drag(stageX));
    // A drag can end in three ways. Without the last two the carousel wouldn't learn that the
    // finger left the window or that the touch was cancelled.
    for (const end of [
      EngineTouchEvent.TOUCH_END,
      EngineTouchEvent.TOUCH_RELEASE_OUTSIDE,
      EngineTouchEvent.TOUCH_CANCEL,
    ])
      this.addEventListener(end, () => hats.release());
  }

  override active(): void {
    super.active();
    // A painting 492 high gives a scale of 1.2 for the hats.
    this.gHatArea.scale.set(this.gImgBg.height / HALL_HEIGHT);
    // Has to come before addGuide, which looks at the visible groups and at the tasks in the
    // cells.
    this.showOwnRank();
    this.addGuide();
  }

  override deActive(): void {
    super.deActive();
    // After reopening, the tutorial may point to the same cells again.
    this.gTaught.clear();
    this.gHats.rest();
  }

  protected override registerGlobalEventHandler(): void {
    // An update redraws the rank on show, wherever the player has turned to, while an upgrade
    // moves to his new rank.
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MILITARY_UPDATE, this.refresh);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MILITARY_UPGRADE, this.showOwnRank);
    this.listen(EventName.MILITARYRANK_TASK_UPDATE, this.showTasks);
    this.listen(EventName.UPDATE_MILITARYRANK_RED, this.markSalary);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
  }

  private showOwnRank(): void {
    // A player at level 0 sees rank 1, which showTasks then treats as still ahead of him.
    this.gHats.rest(Math.max(1, RoleManager.selfPlayerVo.militaryLvl));
    this.refresh();
  }

  private refresh(): void {
    const ranks = MilitaryRankManager.getInstance();
    const { rank } = this.gHats;
    const { militaryLvl } = RoleManager.selfPlayerVo;
    ranks.selectLvl = rank;
    this.gImgRank.source = UrlManager.getMilitaryByLv(rank);
    const bonuses = ranks.getMilitaryRankByLvl(rank)?.propertys;
    // Only a rank above the player's is compared with his own. If there is no record for his
    // level, this stays undefined and the rows show no gain.
    const own = rank > militaryLvl ? ranks.getMilitaryRankByLvl(militaryLvl)?.propertys : undefined;
    this.gRows.forEach((row, i) => {
      // Without a record for the rank all rows stay visible and show the error text. With one, the
      // rows beyond its bonuses are hidden: two bonuses leave the third row out.
      row.visible = !bonuses || i < bonuses.length;
      if (bonuses?.[i]) row.show(bonuses[i], own?.[i]);
      else row.showMissing();
    });
    this.gBtnLeft.visible = this.gHats.has(-1);
    this.gBtnRight.visible = this.gHats.has(1);
    this.markSalary();
    this.showTasks();
  }

  private markSalary(): void {
    // 0 means that today's salary can still be claimed.
    this.gBtnSalary.marked = MilitaryRankManager.getInstance().awardState === 0;
  }

  /**
   * Makes exactly one of three groups visible. At the player's own rank these are the tasks, or
   * the promotion once all rewards are claimed: with four tasks, three claims keep the tasks and
   * the fourth brings the promotion. For other ranks, and for every rank once the player is at the
   * top, it is the salary.
   */
  private showTasks(): void {
    const ranks = MilitaryRankManager.getInstance();
    const { tasks, isAtTop } = ranks;
    const ahead = this.gHats.rank - RoleManager.selfPlayerVo.militaryLvl;
    const claimed = ranks.getcompletedTaskCount();
    // With an empty list, 0 of 0 would count as complete and offer the promotion. The number of
    // cells stands in, so it is 0 of 4.
    const total = tasks.length || TASKS;
    const isOwn = !isAtTop && ahead === 0;
    this.gImgTop.visible = isAtTop;
    this.gImgAhead.visible = !isAtTop && ahead > 0;
    this.gImgPassed.visible = !isAtTop && ahead < 0;
    this.gGroupPromote.visible = isOwn && claimed >= total;
    this.gGroupWork.visible = isOwn && claimed < total;
    this.gGroupOther.visible = !isOwn;
    if (!isOwn) this.gSalary.show(ranks.getMilitaryRankByLvl(this.gHats.rank)?.props ?? []);
    // In the other states the cells keep their old tasks, so addGuide checks this group before it
    // reads them.
    if (!this.gGroupWork.visible) return;
    this.gTxtProgress.text = `${claimed}/${total}`;
    this.gProgress.setValue(claimed, total);
    this.gCells.forEach((cell, i) => {
      cell.visible = i < tasks.length;
      // A cell without a task isn't filled, so its isReady may be read only after its visibility
      // has been checked.
      if (tasks[i]) cell.setData(tasks[i]);
    });
  }

  /**
   * Success is announced only after the player's record has reported the upgrade. The level is
   * read at that point and not before sending, so the message names the new rank.
   */
  private promote(): void {
    const player = RoleManager.selfPlayerVo;
    attempt(EventName.SEND_MILITARYRANK_UPGRADE)
      .until(player, SelfPlayerVo.MILITARY_UPGRADE)
      .done(() => {
        const name = MilitaryRankManager.getInstance().getCfgVoByLv(player.militaryLvl)?.militaryName ?? '';
        Message.say(TEXT_PROMOTED, name);
      });
  }

  /** In the tutorial the player claims all rewards that are ready, and then goes to a task that isn't finished. */
  private addGuide(): void {
    const { gCells: cells, gGroupWork } = this;
    const isAt = (step: number) => tutorial.checkIsInGuide(STAGE, step);
    // The event for the next step may arrive while the tutorial is at another stage, which is then
    // left alone.
    if (!isAt(Step.CLAIM) && !isAt(Step.GO)) return;
    const [, cities] = cells;
    // Without visible tasks there is nothing to point at, so the stage is ended. The second cell
    // is checked because the GO step leads to it.
    if (!gGroupWork.visible || !cities.visible) {
      tutorial.recordGuideStageEnd(STAGE);
      return;
    }
    const ready = cells.find((cell) => cell.visible && cell.isReady && !this.gTaught.has(cell));
    const step = ready ? Step.CLAIM : Step.GO;
    // `recordGuideData` calls this method again with the new step.
    if (!isAt(step)) {
      tutorial.recordGuideData(STAGE, step);
      return;
    }
    // The cell is marked before addGuide runs again: the answer to the claim is still pending, so
    // the cell counts as ready and would be picked a second time. With the first and third cells
    // ready, the pointer goes to the first, the third and then to the GO step.
    const claim = (cell: MilitaryRankTaskItem) => {
      this.gTaught.add(cell);
      cell.onGuideGetAward();
      this.addGuide();
    };
    const tap = () => (ready ? claim(ready) : cities.onGuideTodoTask());
    tutorial.pointAt({ stage: STAGE, step, view: ready ?? cities, x: 228, y: 108, tap });
  }
}

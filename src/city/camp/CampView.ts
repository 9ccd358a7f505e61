/*
 * Shows one barracks at a time and keeps it current while the window is active. Opening stores the
 * building's id, and `active` then fills in the fixed texts, subscribes to changes and draws
 * soldiers and queues, each with its own refresh. Rows belong to places in the sorted list and not
 * to queues, so a row gets another queue when the order changes. The tutorial is run last, because
 * it points at buttons inside the rows.
 */
import { EventName } from '#core/bus/EventName';
import { HandlerType } from '#core/const/HandlerType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { stopTweens } from '#engine/time/tween';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { tutorial } from '#guide/tutorial/tutorial';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { MainCityUtil } from '#maincity/upgrade/MainCityUtil';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import type { Label } from '#ui/text/Label';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ARMS, buildingLevelOf, soldierLevelOf, soldierNameOf } from './arms';
import { CampHeroItem } from './CampHeroItem';
import { CampManager } from './CampManager';
import { CampQueueStatus } from './CampQueueStatus';

const { getLanguage: text } = LanguageUtil;
const TEXT_RULES = 32067;
const TEXT_HEROES = 44039;
const TEXT_LEVEL = 57001;
const TEXT_SIEGE = 1000331;
const TEXT_LOAD = 1000332;
/**
 * In the order of the bonuses in `showSoldiers`: attack, defence, hit points, strength. Both lists
 * are read by the same index.
 */
const BONUS_TEXTS = [1004, 1005, 1006, 1044];
const ROW_PITCH = 215;
const LESSON = 'INFANTRY_RECRUIT';
/**
 * The steps of the lesson at which this window acts. They are compared with the tutorial's own
 * numbers, so they can't be renumbered here alone.
 */
const Step = { ENTERED: 2, EXPLAIN: 3, UNLOCK: 4, RECRUIT: 6, LEAVE: 7 } as const;
const DESCRIPTION = 5;

/** The window of a barracks: its kind of soldiers, how many there are, and its queues. */
export class CampView extends PopPanel {
  gImgBanner: Image;
  gImgSoldier: Image;
  gTxtSoldier: Label;
  gTxtRemark: Label;
  gTxtDesc: Label;
  gTxtSiege: Label;
  gTxtLoad: Label;
  gBonuses: Group;
  gTxtLevel: Label;
  gBarStock: ProgressBar;
  gTxtStock: Label;
  gBtnHelp: SimpleButton;
  gScroll: Scroller;
  gRows: Group;
  private buildId: number = MainCityMapId.CAMP;
  /**
   * Filled by `showQueues` and emptied on closing. The row at index 0 shows whichever queue sorts
   * first.
   */
  private readonly rows: CampHeroItem[] = [];

  constructor() {
    super('skins.CampView', Frame.MAIN);
    this.gImgBanner.loadByURL(UrlManager.getCampBgUrl());
    this.onTap(this.gBtnHelp, () => GlobalTips.getInstance().showRulesPanel(TEXT_RULES));
  }

  override open(buildId: number = MainCityMapId.CAMP): void {
    // Rows are built with the id of their barracks, so those of the previous one must go before
    // the id changes. The new id must be in place before the window opens, as `active` reads it.
    this.close();
    this.buildId = buildId;
    super.open();
  }

  override active(): void {
    super.active();
    const { picture, remark, description } = ARMS[this.buildId];
    this.setImgTitle(MainCityUtil.getTitleIdByBuildId(this.buildId));
    this.gImgSoldier.source = picture;
    this.gTxtRemark.text = `(${text(remark)})`;
    this.gTxtDesc.text = text(description);
    this.listen(MainCityManager.getInstance(), EventName.MAINCITY_LEVEL_DATA, this.showSoldiers);
    this.listen(EventName.CAMP_LIST_DATA_UPDATE, this.showSoldiers);
    // The event carries the id of the barracks that changed. Changes in the other two don't redraw
    // this list.
    this.listen(EventName.CAMP_DATA_UPDATE, ({ data }) => data === this.buildId && this.showQueues());
    this.listen(EventName.DO_NEXT_GUIDE, this.guide);
    this.showSoldiers();
    this.showQueues();
    // A scroll that is still running could move the list away from the top again.
    this.gScroll.stopAnimation();
    this.gScroll.scrollV = 0;
    // During this tutorial the rows don't slide in, as the finger needs a button that doesn't move.
    const isLed = [Step.UNLOCK, Step.RECRUIT].some((step) => tutorial.checkIsInGuide(LESSON, step));
    if (!isLed) for (const [at, row] of this.rows.entries()) MoveMotionUtil.moveOutInItem(row, 0, at);
    this.guide();
  }

  override deActive(): void {
    super.deActive();
    // `splice(0)` empties the list while handing out its rows, so the next opening builds new
    // ones. A row may still be sliding in, so its tweens are stopped before it is disposed of.
    for (const row of this.rows.splice(0)) {
      stopTweens(row);
      row.removeFromParent();
      row.dispose();
    }
  }

  override getCloseTargetPos(): Point | null {
    return MainCityManager.getInstance().getClosePointByopenId(HandlerType.OPEN_CAMP);
  }

  private showSoldiers(): void {
    const { buildId } = this;
    const camps = CampManager.getInstance();
    const level = soldierLevelOf(buildId);
    const { currentSoldier = 0, maxSoldier = 0 } = camps.getCampInfoVoByBuildId(buildId) ?? {};
    const whose = text(ARMS[buildId].word) + text(TEXT_HEROES);
    const bonuses = [
      camps.getSoldierLvAttackByLv(level),
      camps.getSoldierLvDefByLv(level),
      camps.getSoldierLvHPByLv(level),
      camps.getSoldierLvStrengByLv(level),
    ];
    this.gTxtSoldier.text = soldierNameOf(buildId);
    this.gTxtSiege.text = text(TEXT_SIEGE, camps.getSoldierLvAtkCityByLv(level));
    this.gTxtLoad.text = text(TEXT_LOAD, camps.getSoldierLvWeightByLv(level));
    for (const [at, label] of (this.gBonuses.children as Label[]).entries()) {
      label.text = `${whose}${text(BONUS_TEXTS[at])}+${bonuses[at]}`;
    }
    this.gTxtLevel.text = text(TEXT_LEVEL, buildingLevelOf(buildId));
    // Without a record of the barracks the capacity is 0. The bar then gets a maximum of 1 and
    // stays empty, while the text shows 0/0.
    this.gBarStock.maximum = maxSoldier || 1;
    this.gBarStock.value = currentSoldier;
    this.gTxtStock.text = `${currentSoldier}/${maxSoldier}`;
  }

  private showQueues(): void {
    const queues = CampManager.getInstance().getQueuesInListOrder(this.buildId);
    const firstIdle = queues.find(({ status }) => status === CampQueueStatus.UNLOCK);
    for (const [at, queue] of queues.entries()) {
      // With queues 2 and 3 idle, queue 2 is marked as next in turn and queue 3 as spare. The mark
      // is set before the row receives its queue. Queues that aren't idle ignore it.
      queue.isFreeTime = queue !== firstIdle;
      this.rows[at] ??= this.gRows.addChild(new CampHeroItem(this.buildId));
      // Places follow from the index: the third row lies at 2 * 215 = 430.
      this.rows[at].y = at * ROW_PITCH;
      this.rows[at].campQueueVo = queue;
    }
  }

  private guide(): void {
    const [row] = this.rows;
    const isAt = (step: number) => tutorial.checkIsInGuide(LESSON, step);
    if (isAt(Step.ENTERED)) tutorial.removeGuideArrow();
    if (!row) return;
    if (isAt(Step.EXPLAIN)) tutorial.showDescription(DESCRIPTION, [row]);
    // If the first queue is already unlocked there is nothing to teach in that step. The lesson is
    // moved on to recruiting before the calls below, so they can point at the recruit button in
    // the same pass.
    if (isAt(Step.UNLOCK) && row.campQueueVo.status === CampQueueStatus.UNLOCK) {
      tutorial.recordGuideData(LESSON, Step.RECRUIT);
    }
    this.pointAt(Step.UNLOCK, row.gBtnUnlock, () => row.onGuideUnLock());
    this.pointAt(Step.RECRUIT, row.gBtnRecruit, () => {
      // Read before the order is given, so that it tells whether this very order can be paid. If
      // it can't, the lesson ends here instead of leading the player out as if he had recruited.
      const canAfford = row.checkConsumeEnough();
      row.onGuideRecuit();
      if (canAfford) this.pointAtClose();
      else tutorial.recordGuideStageEnd(LESSON);
    });
    this.pointAtClose();
  }

  private pointAtClose(): void {
    if (this.gBtnClose) this.pointAt(Step.LEAVE, this.gBtnClose, () => this.close());
  }

  private pointAt(step: number, view: DisplayObject | undefined, tap: () => void): void {
    // The button is missing if the row hasn't been in that state yet.
    if (!view) return;
    tutorial.pointAt({ stage: LESSON, step, view, tap });
  }
}

/*
 * Runs the main window of the mode, which has two tabs: the hall, with two rankings and a glory
 * page, and the bracket of the top match. `mode` and `gCurTabIndex` hold the choice, and
 * `updateView` turns it into a visible page, which is created at its first use and then kept.
 * Opening the window asks for fresh data, and the data event leads back to `setUp`, which picks
 * the first page of a new season. The title, countdown and dots are refreshed apart from the
 * pages, so a plain data update doesn't change the page shown.
 */
import { EventName } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import type { Anchors } from '#engine/layout/Layout';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import type { ChipRow } from '../../shared/ChipRow';
import { TotalWarStage } from '../data/rules';
import { totalWar } from '../data/TotalWarManager';
import { TEXT_NO_CHALLENGES, TEXT_SEASON } from '../texts';
import { TopMatchPage } from '../top/TopMatchPage';
import { GloryPage, lastFinishedSeason } from './GloryPage';
import { RankPage } from './RankPage';

const TITLE = 7624001;
const HELP = 3261;
const MODE_TEXTS = [14467, 14468];
/**
 * In the order of `HallPage`, since the chosen chip is used as the page number.
 */
const HALL_TEXTS = [14436, 14437, 14438];
const TOP_STAGE_TEXTS = [14440, 14441, 14442, 14443];
const TEXT_TEAMS_FIXED = 14445;
const TEXT_NO_ZONE = 14446;
const TEXT_NO_GLORY = 14448;
const TEXT_TIME_LEFT = 7624105;
const TEXT_BETWEEN_SEASONS = 7624106;

const Mode = { HALL: 0, TOP_MATCH: 1 };
/** The places of the pages below the banner. */
const PLACES = {
  bracket: { top: 0, bottom: 104 },
  ranks: { top: 54, bottom: 110 },
  glory: { top: 54, bottom: 0 },
};
const HallPage = { OWN_GRADE: 0, ALL_GRADES: 1, GLORY: 2 };

const text = (id: number) => LanguageUtil.getLanguage(id);

export class TotalWarPanel extends PopTabPanel {
  gImgStageTitle: Image;
  gTxtSeason: Label;
  gTxtCountdown: Label;
  gGroupTab: ChipRow;
  gGroupPage: Group;
  gGroupBottom: Group;
  gBtnBattle: SimpleButton;
  gBtnEmbattle: SimpleButton;
  gBtnAward: SimpleButton;
  gBtnShop: SimpleButton;
  gBtnRecord: SimpleButton;
  gBtnDesc: SimpleButton;
  private gRankPage?: RankPage;
  private gGloryPage?: GloryPage;
  private gTopMatchPage?: TopMatchPage;
  private mode = Mode.HALL;
  private gCurTabIndex = HallPage.OWN_GRADE;
  /**
   * The record and the season for which the window was set up. The season alone isn't enough, since another player may
   * log in during it.
   */
  private setUpFor?: { readonly record: object; readonly season: number };

  constructor() {
    super('skins.totalWarPanel', Frame.MAIN);
    this.setImgTitle(TITLE);
    this.gGroupTab.offer(HALL_TEXTS.map(text), (page) => this.selectPage(page));
    this.onTap(this.gBtnBattle, this.onBattle);
    this.onTap(this.gBtnEmbattle, this.onBtnEmbattleTouchTapHandler);
    this.onTap(this.gBtnRecord, this.onRecord);
    this.onTap(this.gBtnAward, () => this.appDispatcher(EventName.OPEN_TOTAL_WAR_AWARD_PANEL));
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_PROPSHOP_VIEW, PropShopType.TOTAL_WAR));
    this.onTap(this.gBtnDesc, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
  }

  override active(): void {
    super.active();
    this.listen(EventName.TOTAL_WAR_DATA_UPDATE, this.onDataUpdateHandler);
    this.listen(EventName.TOTAL_WAR_TASK_SET, this.updateDots);
    this.listen(EventName.TOTAL_WAR_TASK_UPDATE, this.updateDots);
    // Keeps the countdown moving while the window is open. `deActive` has to remove it with the
    // same owner and method.
    Timer.add(2, 0, this, this.updateTime);
    totalWar().isOpenTotalWar = true;
    this.appDispatcher(EventName.SEND_TOTAL_WAR_DATA);
    // When `setUp` finds a new season, it has already drawn a page through `selectLeft` or
    // `selectRight`. Otherwise the last page is drawn again. If there is no record yet, just the
    // tabs are set, and the data event does the rest.
    if (!this.setUp()) this.updateView(true);
    this.updateTime();
    this.updateDots();
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.updateTime);
  }

  protected override initClasss(): void {
    // The base class has no pages to show: this window does that itself, since its tabs share some parts.
    this.gClass = [];
  }

  protected override initTabDatas(): void {
    this.makeTabs(MODE_TEXTS);
  }

  protected override onTabChangeHandler(): void {
    if (this.gTabBtns.index === Mode.HALL) this.selectLeft();
    else this.selectRight();
  }

  selectLeft(): void {
    this.mode = Mode.HALL;
    // Entering the hall starts from a default page and drops an earlier choice: glory once the
    // results are out, the own grade's ranking at other times.
    this.gCurTabIndex = totalWar().stage === TotalWarStage.RESULTS ? HallPage.GLORY : HallPage.OWN_GRADE;
    this.updateView();
  }

  selectRight(): void {
    this.mode = Mode.TOP_MATCH;
    this.updateView();
  }

  private onDataUpdateHandler(): void {
    this.setUp();
    this.updateTime();
    this.updateDots();
  }

  /** Chooses the first page for a new season. Returns false if the season isn't new. */
  private setUp(): boolean {
    const { totalWarVo: record, stage } = totalWar();
    // Both parts are compared because the same record object may be updated in place: if its
    // `seasonId` goes from 5 to 6, the window is set up again although the object is the same.
    if (!record || (record === this.setUpFor?.record && record.seasonId === this.setUpFor.season)) return false;
    this.setUpFor = { record, season: record.seasonId };
    if (stage === TotalWarStage.KNOCKOUT) this.selectRight();
    else this.selectLeft();
    return true;
  }

  private selectPage(page: number): void {
    // The glory page needs at least one finished season. A tap on the page already shown does
    // nothing, so it sends no new request.
    if (page === HallPage.GLORY && lastFinishedSeason() < 1) Message.say(TEXT_NO_GLORY);
    else if (page !== this.gCurTabIndex) {
      this.gCurTabIndex = page;
      this.updateView();
    }
  }

  private updateView(isOpenedAgain = false): void {
    const inHall = this.mode === Mode.HALL;
    const showsGlory = inHall && this.gCurTabIndex === HallPage.GLORY;
    this.setIndex(this.mode);
    this.gGroupTab.mark(this.gCurTabIndex);
    this.gGroupTab.visible = inHall;
    this.gGroupBottom.visible = !showsGlory;
    // The pages need the record. The tabs above are set even without it, so the window looks right
    // while the data is awaited.
    if (!totalWar().totalWarVo) return;
    if (!inHall) {
      this.gTopMatchPage ??= new TopMatchPage();
      this.turnTo(this.gTopMatchPage, PLACES.bracket).show(isOpenedAgain);
    } else if (showsGlory) {
      this.gGloryPage ??= new GloryPage();
      this.turnTo(this.gGloryPage, PLACES.glory).show();
    } else {
      this.gRankPage ??= new RankPage();
      // The page is added before `show` is called, because `show` sends a request and the page
      // takes the answer through its own listeners.
      this.turnTo(this.gRankPage, PLACES.ranks).show(this.gCurTabIndex === HallPage.OWN_GRADE);
    }
  }

  /** Shows a page. The others are removed from the stage, and so receive no events. */
  private turnTo<Page extends DisplayObject>(page: Page, place: Anchors): Page {
    page.anchors = place;
    // A page that is already in place is not removed and added again. Otherwise the old page goes
    // first, so that the group holds one page at a time.
    if (page.parent) return page;
    this.gGroupPage.removeChildren();
    return this.gGroupPage.addChild(page);
  }

  private updateTime(): void {
    const { stage, topStage, totalWarVo } = totalWar();
    this.gImgStageTitle.source = `totalWar_json.stage_title_${stage}_png`;
    this.gTxtSeason.text = totalWarVo?.seasonId ? LanguageUtil.getLanguage(TEXT_SEASON, totalWarVo.seasonId) : '';
    if (stage === TotalWarStage.NONE) this.gTxtCountdown.text = text(TEXT_BETWEEN_SEASONS);
    else if (topStage) this.gTxtCountdown.text = text(TOP_STAGE_TEXTS[topStage - 1]);
    else {
      // The time left never drops below 0, even if the stage has ended before new data arrives.
      // With an end at 1000 and a clock at 996.4, which rounds to 996, 4 seconds are left.
      const left = Math.max(0, totalWar().endOfStage(stage) - Math.round(GameManager.getInstance().clientTime));
      this.gTxtCountdown.text = LanguageUtil.getLanguage(TEXT_TIME_LEFT, TimeUtil.getTimeStrBySecond8(left));
    }
  }

  private updateDots(): void {
    const { isChallengeStage, freeLeft, hasClaimableTask } = totalWar();
    this.gBtnBattle.marked = isChallengeStage && freeLeft > 0;
    this.gBtnAward.marked = hasClaimableTask;
  }

  private onBattle(): void {
    const { isChallengeStage, totalWarVo } = totalWar();
    if (!isChallengeStage) Message.say(TEXT_NO_CHALLENGES);
    else if (totalWarVo?.playerList.length) this.appDispatcher(EventName.OPEN_TOTAL_WAR_CHALLENGE);
    else this.appDispatcher(EventName.OPEN_TOTAL_WAR_MATCHING_PANEL);
  }

  private onBtnEmbattleTouchTapHandler(): void {
    const { stage, topStage, totalWarVo } = totalWar();
    // The comparison relies on the stage numbers rising in the order of play. From the knockout
    // on, teams can be changed only while `topStage` is 1, and then only by a player with a zone.
    // Before the knockout, with `topStage` at 0, both checks let the player through.
    if (stage >= TotalWarStage.KNOCKOUT && topStage !== 1) Message.say(TEXT_TEAMS_FIXED);
    else if (topStage && !totalWarVo?.zoneId) Message.say(TEXT_NO_ZONE);
    else this.appDispatcher(EventName.OPEN_TOTAL_WAR_DEPLOY_TEAM_PANEL);
  }

  private onRecord(): void {
    // The bracket's records need a top match in progress and a zone shown on that page. In all
    // other cases, the hall included, the button opens the general log.
    const bracket = this.mode === Mode.TOP_MATCH && totalWar().topStage ? this.gTopMatchPage?.shownZone : null;
    if (bracket) this.appDispatcher(EventName.OPEN_TOTAL_WAR_TOP_FIGHT_RECORD_PANEL, bracket);
    else this.appDispatcher(EventName.OPEN_TOTAL_WAR_LOG_PANEL);
  }
}

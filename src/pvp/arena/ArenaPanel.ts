/*
 * Joins the arena's four pages as tabs of one window and marks the tabs that have news. The marks
 * follow the events for rewards and for the log, and the log's mark also depends on which tab is
 * open. Showing the log page tells the controller that the player has now seen the entries.
 */
import { EventName } from '#core/bus/EventName';
import { HandlerType } from '#core/const/HandlerType';
import type { Point } from '#engine/display/DisplayObject';
import { offerHelp } from '#guide/help/offerHelp';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { ArenaManager } from './ArenaManager';
import { ArenaTabView } from './ArenaTabView';
import { FightLogTabView } from './FightLogTabView';
import { AreaPanelTabType } from './records';
import { RankRewardTabView, ReachRewardTabView } from './rewardPages';
import { ReachRewardManager } from './rewards';

const TITLE = 271;
const HELP = 1028;
/**
 * The order must agree with gClass and with AreaPanelTabType, since pages and marks are found by
 * index.
 */
const TAB_TEXTS = [58014, 58015, 58016, 65404];

const arena = () => ArenaManager.getInstance();

export class ArenaPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(TITLE);
    offerHelp(this, HELP);
  }

  override active(): void {
    super.active();
    arena().isOpenArena = true;
    this.listen(EventName.ARENA_REACH_REWARD_UPDATE, this.markRewards);
    this.listen(arena(), EventName.ARENA_FIGHT_LOG_UPDATE, this.markLog);
    // The events may have come before the window was open, so both marks are also worked out here.
    this.markRewards();
    this.markLog();
  }

  override setIndex(index: number, data: unknown = null, force = false, jump = false): void {
    super.setIndex(index, data, force, jump);
    // An index set before the window is on the stage doesn't yet count as reading the log; active
    // makes up for it.
    if (this.stage) this.markLog();
  }

  override getCloseTargetPos(): Point | null {
    return MainCityManager.getInstance().getClosePointByopenId(HandlerType.OPEN_ARENA_ENTRANCE);
  }

  protected override initClasss(): void {
    this.gClass = [ArenaTabView, ReachRewardTabView, RankRewardTabView, FightLogTabView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  private markRewards(): void {
    this.markTab(AreaPanelTabType.REACH_REWARD, ReachRewardManager.getInstance().getBubbleState());
  }

  private markLog(): void {
    const isShown = this.gCurIndex === AreaPanelTabType.FIGHT_LOG;
    // A log that arrives while its page is open counts as read at once, so the tab gets no mark.
    if (isShown) this.appDispatcher(EventName.SEND_ARENA_LOG_TIME_CMD);
    this.markTab(AreaPanelTabType.FIGHT_LOG, !isShown && arena().checkHasNewLog());
  }
}

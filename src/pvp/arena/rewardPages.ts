/*
 * Two pages of the arena window: one lists rewards for a number of challenges, the other the
 * awards for ranks, by day or by season. Each page subscribes in `active`, draws from what the
 * managers already hold, and draws again when an update event arrives. Claims leave as bus events,
 * so the pages never change a reward's state themselves. Both pages share the season countdown and
 * must keep its label in step with the data.
 */
import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { pageList } from '#activity/shared/pageList';
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { type RankAwardList, RankAwardRow } from '#social/chart/RankAwardList';
import type { LumScroller } from '#ui/list/LumScroller';
import { stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import type { RankRewardVo } from '../shared/RankRewardVo';
import { ArenaManager } from './ArenaManager';
import { ArenaPage } from './ArenaPage';
import { countSeasonDown, rankLine } from './lines';
import { AreaPanelTabType } from './records';
import { RankRewardManager, ReachRewardManager, type ReachRewardVo } from './rewards';

const TEXT_GOAL = 58082;
const TEXT_RESET_IN = 58072;
const TEXT_PAID_DAILY = 58076;
const TEXT_PAID_IN = 58077;
const TAB_TEXTS = [58073, 58074];
const TABS = { width: 152, height: 58, gap: 3 };

class ReachRewardItem extends ClaimRow<ReachRewardVo> {
  protected describe({ id, joinNum, props }: ReachRewardVo): Claim {
    // Before arena data arrives there is no count of challenges, so the row gets no progress. With
    // 7 challenges made and 10 needed it gets [7, 10].
    const { arenaVo } = ArenaManager.getInstance();
    return {
      title: LanguageUtil.getLanguage(TEXT_GOAL, joinNum),
      awards: props,
      state: ReachRewardManager.getInstance().stateOf(id),
      progress: arenaVo ? [arenaVo.attackCount, joinNum] : undefined,
      claim: () => this.appDispatcher(EventName.SEND_REACHREWARD_REC, id),
      // Leads to the page where the player can make the missing challenges.
      go: () => this.appDispatcher(EventName.OPEN_ARENA_PANEL, AreaPanelTabType.ARENA),
    };
  }
}

export class ReachRewardTabView extends ArenaPage {
  gTxtTime: Label;
  private gList: LumScroller;

  constructor() {
    super('skins.reachAwardTabView');
  }

  protected override configUI(): void {
    this.gList = this.addChild(pageList(ReachRewardItem, 312, 1052));
  }

  /**
   * The stored states are drawn before new ones are requested, so the page isn't blank while it
   * waits. The second event matters too, because the progress and the season's end come from the
   * arena data.
   */
  override active(): void {
    super.active();
    this.listen(EventName.ARENA_REACH_REWARD_UPDATE, this.updateView);
    this.listen(ArenaManager.getInstance(), EventName.ARENA_MSG_VO_UPDATE, this.updateView);
    // Done only on opening. In `updateView` it would throw the player back to the top after each
    // claim.
    this.gList.scrollV = 0;
    this.updateView();
    this.appDispatcher(EventName.SEND_REACHREWARD_REQ);
  }

  private updateView(): void {
    // `data` is sorted anew at each read, so a reward that has just been claimed moves to its new
    // place.
    this.gList.updateData(ReachRewardManager.getInstance().data);
    countSeasonDown(this.gTxtTime, TEXT_RESET_IN);
  }
}

class RankRewardItem extends RankAwardRow {}

export class RankRewardTabView extends ArenaPage {
  gTxtTime: Label;
  gAwards: RankAwardList;
  private gTabs: TabBar;

  constructor() {
    super('skins.rankAwardTabView');
  }

  protected override configUI(): void {
    this.gTabs = this.addChild(new TabBar(TABS.gap, 'page'));
    // Room for two tabs and the gap between them: 2 * 152 + 3 = 307.
    this.gTabs.setScrollerSize(2 * TABS.width + TABS.gap, TABS.height);
    this.gTabs.setTabs(TAB_TEXTS.map((id) => new TabData(TABS.width, LanguageUtil.getLanguage(id))));
    this.gTabs.position.set(166, 312);
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, this.showAwards, this);
  }

  override active(): void {
    super.active();
    this.listen(ArenaManager.getInstance(), EventName.ARENA_MSG_VO_UPDATE, this.showStanding);
    // Each opening starts on the daily tab. `showAwards` is then called directly, so the rows are
    // right whether or not the tab bar reports this change.
    this.gTabs.changeIndexOnly(0);
    this.showAwards();
  }

  /**
   * Tab 0 is daily and tab 1 is for the season, so the order of `TAB_TEXTS` must stay in line with
   * this.
   */
  private get isOfSeason(): boolean {
    return this.gTabs.index > 0;
  }

  private get rows(): RankRewardVo[] {
    const { daily, season } = RankRewardManager.getInstance();
    return (this.isOfSeason ? season : daily).all();
  }

  private showAwards(): void {
    this.gAwards.showRows(this.rows, RankRewardItem);
    this.showStanding();
  }

  /**
   * Runs after a tab change and also alone when arena data arrives, which renews the player's own
   * line without rebuilding the list. A missing record counts as rank 0, which `rankLine` shows as
   * unranked.
   */
  private showStanding(): void {
    const rank = ArenaManager.getInstance().arenaVo?.myRank ?? 0;
    this.gAwards.showOwn(rankLine(rank), rank, this.rows);
    // Must come before the daily text is written: a countdown left over from the season tab would
    // overwrite it in the same label.
    stopCountDown(this.gTxtTime);
    if (this.isOfSeason) countSeasonDown(this.gTxtTime, TEXT_PAID_IN);
    else this.gTxtTime.htmlText = LanguageUtil.getLanguage(TEXT_PAID_DAILY);
  }
}

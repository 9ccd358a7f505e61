/*
 * Connects the season's messages and events with its windows and with the dots on its icons.
 * Server messages go into `MergeSeasonManager`, whose events then lead back here to `checkFlag`. A
 * claim travels the other way: it is sent from here and counts as done once the manager's own data
 * shows it.
 */
import { IconDots } from '#activity/shared/IconDots';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { type MergeSeasonGoalConfigVo, MergeSeasonManager, SEASON_ICONS } from './MergeSeasonManager';
import * as wire from './messages';

export class MergeSeasonController extends Controller {
  private readonly manager = MergeSeasonManager.getInstance();
  private dots = new IconDots();

  override listNotification(): void {
    // The event comes for other icons too, so the id has to be one of the season's.
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => {
      if (SEASON_ICONS.includes(data)) PopPanelManager.creatPanel('MergeSeasonPanel', true);
    });
    this.addEventListener(EventName.OPEN_MERGE_SEASON_SHOP_PANEL, () =>
      PopPanelManager.creatPanel('MergeSeasonShopPanel', true),
    );
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => {
      if (!SEASON_ICONS.includes(data)) return;
      // The flags are brought up to date first, so that the repeat for the new icon uses the
      // current state.
      this.checkFlag();
      this.dots.repeat(data);
    });
    this.addEventListener(EventName.MERGE_SEASON_INFO_UPDATE, this.checkFlag, this);
    this.addEventListener(EventName.MERGE_SEASON_GOAL_UPDATE, this.checkFlag, this);
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    // The manager is passed along as `this` for its methods, which would lose it if they were
    // handed over alone.
    socket.addMsgListener(wire.M_MERGE_SEASON_INFO, manager.updateInfo, manager);
    socket.addMsgListener(wire.M_MERGE_SEASON_GOAL_UPDATE, manager.updateGoals, manager);
    socket.addMsgListener(wire.M_MERGE_SEASON_RANK, manager.updateRank, manager);
    // This message holds only the camps' ranking, so it replaces that list and leaves stages and
    // goals alone.
    socket.addMsgListener(wire.M_MERGE_SEASON_CAMP_RANK, ({ campRankList }) => {
      manager.campRankList = campRankList;
      this.dispatcherEvent(EventName.MERGE_SEASON_CAMP_RANK_UPDATE);
    });
  }

  override clear(): void {
    this.dots = new IconDots();
  }

  /** Both windows show the player's own rank, so the ranking is asked for each time. */
  openWithRanking(window: 'MergeSeasonRankPanel' | 'MergeSeasonRankAwardPanel'): void {
    // The window opens before the answer is there and can at first show only the ranking that the
    // manager already holds.
    PopPanelManager.creatPanel(window, true);
    this.socket.request(wire.C_MERGE_SEASON_RANK);
  }

  claim({ id, kind, award }: MergeSeasonGoalConfigVo): void {
    // An update may concern other goals, so its arrival alone is not enough: the status of this
    // goal must be `TAKEN` before the reward is shown. The check reads the manager, and so depends
    // on `updateGoals` having stored the message.
    attempt(wire.C_MERGE_SEASON_GET_AWARD, { kind, id })
      .until(wire.M_MERGE_SEASON_GOAL_UPDATE, () => this.manager.statusOf(id) === wire.GoalStatus.TAKEN)
      .done(() => GetRewardTipsPanel.show(award));
  }

  private checkFlag(): void {
    const waits = this.manager.isShowBubble();
    // The loop covers the icons of all seasons, so that the icon of another season loses its dot.
    // Only the current season's icon can have one.
    for (const icon of SEASON_ICONS) this.dots.set(icon, waits && this.manager.isShowActivityIcon(icon));
  }
}

/*
 * Holds the arena's state so that it outlasts the pages that show it: own standing, opponents,
 * log, rank list and the last result. Each answer replaces its part of the state, and then an
 * event tells the pages to read it again; for the rank list ArenaController sends that event. The
 * red dots of the building, the shop button and the log tab are worked out from this state.
 */
import { EventName } from '#core/bus/EventName';
import { ConfigTable } from '#core/config/ConfigTable';
import { PropShopType } from '#core/const/PropShopType';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { RoleManager } from '#player/role/RoleManager';
import { checkMainCityBuildBubble } from '../entrance/pvpModes';
import { hasNewAttack } from '../shared/duels';
import { RefreshCooldown } from '../shared/RefreshCooldown';
import type { M_ARENA_DATA, M_ARENA_LOG, M_ARENA_RANK } from './messages';
import {
  AreaPanelTabType,
  type ArenaBattleLogVo,
  type ArenaRankVo,
  type ArenaVo,
  arenaOf,
  type FightArenaResultVo,
  logOf,
  rankOf,
} from './records';
import { ReachRewardManager } from './rewards';

/** The shop shows a red dot when the player has enough honour for this item. */
const REMINDER = { goodId: 2001, honour: 400 };

class TalkRow {
  word = '';
}

export class ArenaManager extends Manager {
  readonly talk = new ConfigTable(TalkRow);
  readonly cooldown = new RefreshCooldown();
  arenaVo: ArenaVo | null = null;
  higherRank = 0;
  battleLogs: ArenaBattleLogVo[] = [];
  /** The player has seen all entries of the log up to this time, in the server's seconds. */
  logTime = 0;
  rankList: ArenaRankVo[] | null = null;
  fightArenaResultVo: FightArenaResultVo | null = null;
  /** The page that opens after the present battle. */
  returnPage: number = AreaPanelTabType.ARENA;
  private hasBeenOpened = false;

  /**
   * Once the window has been opened, free challenges no longer cause a dot. The building is
   * checked again right away because checkBubble reads this flag.
   */
  set isOpenArena(value: boolean) {
    this.hasBeenOpened = value;
    checkMainCityBuildBubble();
  }

  get isArenaHonorEnoughToExchange(): boolean {
    const shop = PropShopManager.getInstance();
    // The item may be missing from the shop's page, and then there is no dot. With 399 honour the
    // result is false; with 400 it is true as long as the purchase limit isn't reached.
    const good = shop.getStorePageInfo(PropShopType.HONOR)[REMINDER.goodId];
    return RoleManager.selfPlayerVo.arenaScore >= REMINDER.honour && !!good && !shop.getHasReachMaxLimitCount(good);
  }

  updateArenaVo(message: M_ARENA_DATA): void {
    // Both fields must be set before the event, because its listeners read them from here.
    this.arenaVo = arenaOf(message);
    this.higherRank = message.higherRank.value;
    this.dispatchEventWith(EventName.ARENA_MSG_VO_UPDATE);
    checkMainCityBuildBubble();
  }

  updateArenaLog({ battleLogs, logTime }: M_ARENA_LOG): void {
    this.battleLogs = battleLogs.map(logOf);
    // Replaces the mark that the controller set locally, and must come before the event, since
    // ArenaPanel then compares the log with it.
    this.logTime = logTime;
    this.dispatchEventWith(EventName.ARENA_FIGHT_LOG_UPDATE);
  }

  updateArenaRank({ rankList }: M_ARENA_RANK): void {
    // The list from map is a new array, so sorting it leaves the message as it came.
    this.rankList = rankList.map(rankOf).sort((a, b) => a.rank - b.rank);
  }

  checkHasNewLog(): boolean {
    return hasNewAttack(this.battleLogs, this.logTime);
  }

  getPlayerDetailDesc(): string {
    const lines = this.talk.all();
    // With five lines the index runs from 0 to 4. An empty table yields an index without an entry,
    // and the text is empty.
    return lines[Math.round(Math.random() * (lines.length - 1))]?.word ?? '';
  }

  checkBubble(): boolean {
    if (!SystemOpenManager.getInstance().getSystempOpenConfigVo(SystemIconID.ARENA)?.isOpened) return false;
    // Before the first answer arenaVo is null and counts as no challenges left.
    const remindsOfChallenges = !this.hasBeenOpened && (this.arenaVo?.leftCount ?? 0) > 0;
    return remindsOfChallenges || ReachRewardManager.getInstance().getBubbleState();
  }
}

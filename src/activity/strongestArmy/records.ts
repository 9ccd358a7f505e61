/*
 * Holds the contest's type numbers and the records that its windows read. Goals and ranking rows
 * are built from messages and unpack their small numbers once, while the config classes are plain
 * rows with defaults. A ranking row works out its name and picture whenever `entry` is read.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Comkv32_8MsgVo } from '#core/wire/messages';
import { RoleManager } from '#player/role/RoleManager';
import { ContestRankVo } from '#social/chart/ContestRankVo';
import type { RankEntry } from '#social/chart/RankEntry';
import type { PropLike } from '#ui/item/PropRow';
import type { StrongestArmyRankMsgVo } from './messages';
import { TEXT_NAMELESS } from './texts';

/**
 * These numbers are sent as the `type` of a claim, so they can't be changed here alone.
 */
export const GoalType = { OWN: 1, SERVER: 2 } as const;
export type GoalType = (typeof GoalType)[keyof typeof GoalType];

/** The three rankings: all players, the players of the same server, and the servers. */
export const RankType = { PLAYERS: 1, OWN_SERVER: 2, SERVERS: 3 } as const;
export type RankType = (typeof RankType)[keyof typeof RankType];
/** A server's id is its platform times this, plus the server's number. */
const SERVERS = 10_000;
const VACANT = 'contest_json.contest_vacant_png';

export class StrongestArmyGoalConfigVo {
  sort = 0;
  score = 0;
  award: readonly PropLike[] = [];
}

export class StrongestArmyGoalVo {
  readonly id: number;
  /** A `ClaimState`. */
  readonly status: number;

  /**
   * The message has only the id and the state, so the caller must supply the type and `sort`.
   */
  constructor(
    { key, value }: Comkv32_8MsgVo,
    readonly type: GoalType,
    readonly sort: number,
  ) {
    this.id = key;
    this.status = value.value;
  }
}

/** The awards for a range of places in the ranking `OWN_SERVER`. */
export class StrongestArmyRankAwardVo {
  rank = '';
  startRank = 0;
  endRank = 0;
  props: readonly PropLike[] = [];
}

export class StrongestArmyRankVo extends ContestRankVo {
  readonly serverId: number;
  readonly level: number;

  constructor(
    row: StrongestArmyRankMsgVo,
    readonly type: number,
  ) {
    super(row);
    this.serverId = row.serverId;
    this.level = row.level.value;
  }

  /**
   * The remainder drops the platform: the id 30012 gives `S12`.
   */
  get server(): string {
    return `S${this.serverId % SERVERS}`;
  }

  /**
   * A server's row is named by its number and has a head only if it has a best player. A player's
   * row without a name gets the text for the nameless and neither head nor level.
   */
  override get entry(): RankEntry {
    const { playerName, server, type, level } = this;
    const { headId, ...player } = super.entry;
    const entry = { ...player, crest: VACANT };
    if (type === RankType.SERVERS) return { ...entry, name: server, headId: playerName ? headId : undefined };
    if (!playerName) return { ...entry, name: LanguageUtil.getLanguage(TEXT_NAMELESS) };
    // The player's own `serverId` is compared as it stands, so it must be the short number. On
    // server 1, a player from 10002 is shown as `[S2]name`, one from 10001 by name alone. A
    // remainder of 0 gets no prefix either.
    const isNeighbour = [0, RoleManager.selfPlayerVo.serverId].includes(this.serverId % SERVERS);
    return { ...entry, headId, level, name: isNeighbour ? playerName : `[${server}]${playerName}` };
  }
}

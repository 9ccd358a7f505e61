import { PlatformType } from '#boot/host/PlatformType';
import { RoleManager } from '#player/role/RoleManager';
import type { ArenaPlayerInfoMsgVo } from './messages';

export interface Face {
  readonly headPic: number;
  readonly vipLv: number;
  readonly headFrame: number;
  readonly lv: number;
  /** The camp whose flag is shown; no flag without it. */
  readonly camp?: number;
  /** 2 for the flags of merged servers. */
  readonly campStyle?: number;
}

/** One side of a ranked challenge. A smaller rank is a better one, and 0 is none. */
export interface Combatant extends Face {
  /** The name as plain text, with the server if that is shown. */
  readonly playerName: string;
  readonly score: number;
  readonly oldScore: number;
  /** The score that players see, if it differs from `score`. */
  readonly shownScore?: number;
  readonly rank: number;
  readonly oldRank: number;
}

export class FightArenaPlayerInfoVo implements Combatant {
  playerId = '';
  playerName = '';
  headPic = 0;
  vipLv = 0;
  score = 0;
  oldScore = 0;
  lv = 0;
  camp = 0;
  headFrame = 0;
  rank = 0;
  oldRank = 0;

  parseData(record: ArenaPlayerInfoMsgVo): this {
    const { playerName, headPic, score, oldScore } = record;
    this.playerId = record.playerId.toString();
    for (const key of ['vipLv', 'lv', 'camp', 'headFrame', 'rank', 'oldRank'] as const) this[key] = record[key].value;
    return Object.assign(this, { playerName, headPic, score, oldScore });
  }
}

export const isOwnId = (playerId: string): boolean => playerId === RoleManager.selfPlayerVo.userId;

/** The server's mark in front of a name; empty for players of the own server. */
function serverPrefix(playerId: string): string {
  const server = PlatformType.getServerIdByUserId(playerId);
  return server && server !== RoleManager.selfPlayerVo.serverId ? `[s${server}]` : '';
}

export const nameWithServer = (playerId: string, name: string): string => serverPrefix(playerId) + name;

import { PlatformType } from '#boot/host/PlatformType';
import { RoleManager } from '#player/role/RoleManager';
import type { ArenaPlayerInfoMsgVo } from './messages';

export interface Face {
  readonly headPic: number;
  readonly vipLv: number;
  readonly headFrame: number;
  readonly lv: number;
  /** Without it there is no flag. */
  readonly camp?: number;
  /** 2 for the flags of merged servers. */
  readonly campStyle?: number;
}

/** One side of a ranked challenge. A smaller rank is a better one, and 0 is none. */
export interface Combatant extends Face {
  /** As it is shown, and no markup. */
  readonly playerName: string;
  readonly score: number;
  readonly oldScore: number;
  /** Where the score isn't shown as it is counted. */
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

/** Empty for a player of the own server. */
function serverPrefix(playerId: string): string {
  const server = PlatformType.getServerIdByUserId(playerId);
  return server && server !== RoleManager.selfPlayerVo.serverId ? `[s${server}]` : '';
}

export const nameWithServer = (playerId: string, name: string): string => serverPrefix(playerId) + name;

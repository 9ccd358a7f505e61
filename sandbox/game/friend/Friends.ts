import type { Game } from '../Game';
import { rivalLook } from '../looks/Looks';
import { need } from '../refusal';
import { type Rival, rivalOf } from '../rivals';

export const TEXT_UNKNOWN = 7606110;
export const TEXT_BLACK_LISTED = 7606113;

export class Friends {
  /** The player's friends, each with the time at which he went offline; null while he is online. */
  readonly away = new Map<Rival, number | null>();
  /** The rivals who want to be friends, and wait for the player's answer. */
  readonly asking = new Set<Rival>();
  /** The rivals whom the player has asked, and who haven't answered yet. */
  readonly asked = new Set<Rival>();
  readonly black = new Set<Rival>();
  /** The lines that the player hasn't acknowledged. */
  readonly held = new Map<Rival, { content: string; sendTime: number; talkFrameId: number }[]>();
}

export const needRival = (game: Game, playerId: { toString(): string }): Rival =>
  need(rivalOf(game, playerId.toString()), TEXT_UNKNOWN);

/** A rival by his rank, for GM commands; 1 is the strongest. */
export const rivalAt = (game: Game, rank: number): Rival => need(game.world.rivals[rank - 1], TEXT_UNKNOWN);

const looksOf = (rival: Rival) => ({
  playerId: rival.id,
  playerName: rival.name,
  headId: rival.headPic,
  campId: rival.camp,
  headFrameId: rivalLook(rival, 'headFrame'),
});

export const playerRecord = (rival: Rival) => ({
  ...looksOf(rival),
  vipLvl: rival.vipLevel,
  lvl: rival.level,
  fight: rival.fight,
});

export const speakerRecord = (rival: Rival) => ({
  ...looksOf(rival),
  vipLv: rival.vipLevel,
  lv: rival.level,
  titleId: rivalLook(rival, 'title'),
});

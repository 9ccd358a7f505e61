/*
 * Holds the player's beauties, the beauties of others in his hands, and the energy for summons.
 * `Beauties` is the state kept per game, which the functions here change and then report to the
 * client. Those in `held` are known by object identity, so whoever frees one must pass the very
 * object that was added.
 */
import { M_BEAUTY_HOME_ADD, M_BEAUTY_HOME_DEL_ARREST } from '#city/beauty/messages';
import { type BeautyConfigInfoVo, BeautyState } from '#city/beauty/rows';
import { rowsOf } from '#content/tables';
import type { Game } from '../Game';
import { HEROES } from '../hero/tables';
import { need } from '../refusal';
import type { Rival } from '../rivals';

export const BEAUTIES = rowsOf<BeautyConfigInfoVo>('beauty');
export const MAX_ENERGY = 5;

export class Beauty {
  intimacy = 0;
  beautyExp = 0;
  state: number = BeautyState.AT_HOME;
  lookNum = 0;
  caughtPlayerId = '0';
  caughtTime = 0;
  caughtX = 0;
  caughtY = 0;
  loyalty: number;
  readonly charm: number;
  /**
   * The first skill starts at level 1, the other two at 0, which means not learned yet.
   */
  readonly skillList = [1, 2, 3].map((id) => ({ id, lvl: Number(id === 1) }));

  constructor(readonly beautyId: number) {
    this.loyalty = need(BEAUTIES[beautyId]).loyalty;
    this.charm = 18 * (HEROES[beautyId]?.quality ?? 1);
  }
}

export interface Held {
  readonly owner: Rival;
  readonly beauty: Beauty;
}

export class Beauties {
  readonly own = new Map<number, Beauty>();
  readonly held = new Set<Held>();
  energy = MAX_ENERGY;
  /** 0 while the energy is full. */
  nextRefTime = 0;
}

/**
 * Giving a beauty whom the player already has keeps her progress and just sends her again.
 */
export function giveBeauty(game: Game, beautyId: number): void {
  const { own } = game.state(Beauties);
  const beauty = own.get(beautyId) ?? new Beauty(beautyId);
  own.set(beautyId, beauty);
  game.send(M_BEAUTY_HOME_ADD, { beaytyInfo: beauty });
}

/**
 * May be called twice for the same beauty, say by hand and later by a timer: the second call finds
 * nothing to delete and sends nothing.
 */
export function freeBeauty(game: Game, held: Held): void {
  if (!game.state(Beauties).held.delete(held)) return;
  game.send(M_BEAUTY_HOME_DEL_ARREST, { playerId: held.owner.id, beautyId: held.beauty.beautyId });
}

/** Sends home all the beauties of others whom the player holds, as a truce does. */
export function freeHeldBeauties(game: Game): void {
  for (const held of [...game.state(Beauties).held]) freeBeauty(game, held);
}

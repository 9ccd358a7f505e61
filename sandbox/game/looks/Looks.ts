/*
 * Keeps which looks the player owns and wears, separately for each kind, and tells the client of
 * them. A look is stored with its expiry time, and giveLook both grants it and sets the timer that
 * takes it away. Look 1 is owned from the start without expiry, so there is something to fall back
 * on.
 */
import { rowsOf } from '#content/tables';
import type { LookRow } from '#player/looks/LookVo';
import { LOOK_KINDS, LOOK_WIRE, type LookKind } from '#player/looks/messages';
import type { Start } from '../../Account';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import type { Rival } from '../rivals';

const PLAIN = 1;
const FIRST_EARNED = 2;

const ROWS = {
  headFrame: rowsOf<LookRow>('headFrame'),
  talkFrame: rowsOf<LookRow>('talkFrame'),
  mainCitySkin: rowsOf<LookRow>('mainCitySkin'),
  title: rowsOf<LookRow>('title'),
  mainCityPlate: rowsOf<LookRow>('mainCityPlate'),
};

class Owned {
  /** The looks that the player has, each with the time at which it expires; 0 if it never does. */
  readonly until = new Map([[PLAIN, 0]]);
  worn = PLAIN;
}

export class Looks {
  readonly of = Object.fromEntries(LOOK_KINDS.map((kind) => [kind, new Owned()])) as Record<LookKind, Owned>;

  constructor(start: Start) {
    // Any start but a new one also owns look 2 of each kind for good.
    if (start !== 'new') for (const kind of LOOK_KINDS) this.of[kind].until.set(FIRST_EARNED, 0);
  }
}

export const wornLook = (game: Game, kind: LookKind): number => game.state(Looks).of[kind].worn;

export const cityLooks = (game: Game) => ({
  mainCitySkin: wornLook(game, 'mainCitySkin'),
  mainCityPlate: wornLook(game, 'mainCityPlate'),
});

/** The higher the rival's level, the finer his look. */
export const rivalLook = ({ level }: Rival, kind: LookKind): number =>
  Math.min(Object.keys(ROWS[kind]).length, PLAIN + Math.floor(level / 11));

export function tellLooks(game: Game, kind: LookKind): void {
  const { until, worn } = game.state(Looks).of[kind];
  game.send(LOOK_WIRE[kind].Info, { list: [...until].map(([id, expireDate]) => ({ id, expireDate })), useId: worn });
}

/** A look that the player has for a limited time already is prolonged. */
export function giveLook(game: Game, kind: LookKind, id: number): void {
  const { expired_time: seconds } = need(ROWS[kind][id], Refused.GONE);
  const owned = game.state(Looks).of[kind];
  // Time is added to the old expiry if there is one: 86400 seconds given at 1000 expire at 87400,
  // and a second gift moves that to 173800. A row without a time gives 0.
  const expireDate = seconds ? (owned.until.get(id) ?? game.now()) + seconds : 0;
  owned.until.set(id, expireDate);
  game.send(LOOK_WIRE[kind].Gained, { look: { id, expireDate } });
  if (!expireDate) return;
  game.at(expireDate, () => {
    // A prolonged look leaves its earlier timer running. That timer finds another date here and
    // does nothing.
    if (owned.until.get(id) !== expireDate) return;
    owned.until.delete(id);
    if (owned.worn === id) owned.worn = PLAIN;
    tellLooks(game, kind);
  });
}

// God equipment and dragon souls: pieces that lie in the bag, or in a list of a hero's record.
import type { Attribute } from '#hero/att/AttVo';
import type { AttMsgVo } from '#hero/att/messages';
import { PropMsgVo } from '#items/prop/messages';
import { Bag } from '../bag/Bag';
import { tellBag } from '../bag/items';
import type { Game } from '../Game';
import { make, type Values } from '../records';
import { need, Refused } from '../refusal';
import type { Hero } from './Heroes';
import { ownHero, tellHero } from './owning';

type List = 'godEquipList' | 'dragonSoulList';

export const wornIn = (hero: Hero, list: List) => (hero.more[list] ?? []) as readonly PropMsgVo[];

export const plainOf = ({ type, value }: AttMsgVo): Attribute => ({ type: type.value, value });

/** A copy with other values, as a preview needs it. */
export const altered = (piece: PropMsgVo, values: Values<PropMsgVo>): PropMsgVo =>
  make(PropMsgVo, { ...piece, ...values });

/** A piece that this hero wears or, for hero 0, that lies in the bag. Refuses if it isn't there. */
export function pieceAt(game: Game, list: List, heroId: number, id: number): PropMsgVo {
  const worn = heroId ? wornIn(ownHero(game, heroId), list).find((piece) => piece.id === id) : null;
  return need(heroId ? worn : game.state(Bag).props.get(id), Refused.GONE);
}

export function changeWorn(game: Game, heroId: number, piece: PropMsgVo, values: Values<PropMsgVo>): void {
  Object.assign(piece, altered(piece, values));
  if (heroId) tellHero(game, ownHero(game, heroId));
  else tellBag(game, [piece]);
}

interface Move {
  readonly list: List;
  readonly hero: Hero;
  /** `off` goes from the hero into the bag. `on` comes to him from the bag, or from the hero `from`. */
  readonly off?: PropMsgVo;
  readonly on?: PropMsgVo;
  readonly from?: Hero;
  /** Updates what depends on a hero's list, before the client is told. */
  readonly settle?: (hero: Hero) => void;
}

/** The new wearer is sent last: windows are redrawn then, and have to find the bag and the old wearer up to date. */
export function movePiece(game: Game, { list, hero, off, on, from, settle }: Move): void {
  const { props } = game.state(Bag);
  const dress = (who: Hero, added: readonly PropMsgVo[]) => {
    const kept = wornIn(who, list).filter((piece) => piece !== off && piece !== on);
    who.more = { ...who.more, [list]: [...kept, ...added] };
    settle?.(who);
    tellHero(game, who);
  };
  if (off && off !== on) {
    props.set(off.id, off);
    tellBag(game, [off]);
  }
  if (on && props.delete(on.id)) tellBag(game, [altered(on, { count: 0 })]);
  if (from && from !== hero) dress(from, []);
  dress(hero, on ? [on] : []);
}

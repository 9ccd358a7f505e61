// The currencies, which are fields of the player's data and lie in no bag.
import { PropType } from '#core/const/PropType';
import { CURRENCIES } from '#core/money/currencies';
import { MoneyId } from '#core/money/MoneyId';
import { Att64Type, M_STORE_HERO_EXP_UPDATE } from '#maincity/level/messages';
import { RENAMED } from '#player/role/fillPlayer';
import type { PlayerAmount, PlayerNumber } from '#player/role/playerAtts';
import type { Game } from '../Game';
import { changePlayer } from '../player';
import { PROPS } from './Bag';

type Field = PlayerAmount | PlayerNumber;

const WIRE_NAMES = new Map<string, string>(Object.entries(RENAMED).map(([wire, record]) => [record, wire]));

/** The player's field that holds the amount of a currency; none for an item of the bag. */
export function fieldOf(tid: number): Field | undefined {
  if (tid === MoneyId.GENERALS_EXP) return 'heroExp';
  const { owned, byType } = CURRENCIES[tid] ?? {};
  if (!owned || (byType && PROPS[tid]?.type === PropType.GOODS)) return undefined;
  return (WIRE_NAMES.get(owned) ?? owned) as Field;
}

export function addMoney(game: Game, field: Field, gain: number): void {
  const now = Number(game.player[field]) + gain;
  changePlayer(game, { [field]: now });
  if (field === 'heroExp') {
    game.send(M_STORE_HERO_EXP_UPDATE, { att64MsgVoArr: [{ type: Att64Type.STORE_HERO_EXP, value64: now }] });
  }
}

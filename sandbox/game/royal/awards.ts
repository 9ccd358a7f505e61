/*
 * Holds the awards of the royal battle and works out how far the player has come with each. The
 * states are derived anew from the battle's progress and its claims whenever they are sent, so
 * whoever changes either has to call `tellReachAwards` afterwards. `tellKing` does the same for
 * the king and the day awards.
 */
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { M_ROYAL_AWARD_LIST, M_ROYAL_COUNTRY_AWARD, M_ROYAL_KING, M_ROYAL_PERSON_AWARD } from '#warmap/royal/messages';
import { TREASURE_CHIP } from '#warmap/royal/treasureChip';
import type { Game } from '../Game';
import { Royal } from './Royal';

interface AwardRow {
  readonly score?: number;
  readonly fight_num?: number;
  readonly award: readonly { tid: number; num: number }[];
}

export const ROYAL_AWARDS = {
  person: rowsOf<AwardRow>('royalPersonAward'),
  country: rowsOf<AwardRow>('royalCountryAward'),
};
export type AwardKind = keyof typeof ROYAL_AWARDS;
const UNEARNED = 0;
export const DUE = 1;
export const TAKEN = 2;

/**
 * The king's award has five times the amounts: 250 gold coins, 200 chips and 100000 food.
 */
const dayAward = (id: number, times: number) => ({
  id,
  awards: [
    { tid: MoneyId.GOLD_COIN, count: 50 * times },
    { tid: TREASURE_CHIP, count: 40 * times },
    { tid: MoneyId.FOOD, count: 20000 * times },
  ],
});
export const DAY_AWARDS = { normal: dayAward(1, 1), king: dayAward(2, 5) };

/**
 * The player's progress with the awards of this kind: his own fights, or the score of his camp. That score only counts
 * if he has fought.
 */
function progressOf(game: Game, kind: AwardKind): number {
  const { joinTimes, scores } = game.state(Royal).battle;
  return kind === 'person' || !joinTimes ? joinTimes : (scores.get(game.player.camp.value) ?? 0);
}

export function royalAwardState(game: Game, kind: AwardKind, id: number): number {
  const row = ROYAL_AWARDS[kind][id];
  // Claims are tested first, since the progress still suffices after a claim and would make the
  // award due again.
  if (game.state(Royal).battle.claimed.has(kind + id)) return TAKEN;
  // The threshold is `score`, or else `fight_num`. A row with neither is due at once, while an id
  // without a row stays unearned.
  return row && progressOf(game, kind) >= (row.score ?? row.fight_num ?? 0) ? DUE : UNEARNED;
}

export function tellReachAwards(game: Game): void {
  const statesOf = (kind: AwardKind) =>
    Object.keys(ROYAL_AWARDS[kind]).map((id) => ({ id: Number(id), state: royalAwardState(game, kind, Number(id)) }));
  game.send(M_ROYAL_PERSON_AWARD, { joinTime: progressOf(game, 'person'), awardMsgList: statesOf('person') });
  game.send(M_ROYAL_COUNTRY_AWARD, { score: progressOf(game, 'country'), awardMsgList: statesOf('country') });
}

export function tellKing(game: Game): void {
  const { king, dayAwards } = game.state(Royal);
  // Here 1 means claimed and 0 not claimed, unlike `DUE` and `TAKEN` above.
  const withState = (award: typeof DAY_AWARDS.king) => ({ ...award, state: Number(dayAwards.has(award.id)) });
  game.send(M_ROYAL_KING, king ? { userId: king.id, campId: king.camp, name: king.name } : {});
  game.send(M_ROYAL_AWARD_LIST, { normal: withState(DAY_AWARDS.normal), king: withState(DAY_AWARDS.king) });
}

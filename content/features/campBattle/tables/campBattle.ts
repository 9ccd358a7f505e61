/*
 * Builds the forty dungeon rows of the camp battle, ten stages for each of four camps, keyed by
 * id.
 */
import { MoneyId } from '#core/money/MoneyId';
import { guardsOf } from '../../stage/guards';

const STAGES = 10;

/**
 * Camp 2, stage 3 gets id 2003 and pre_id 2002; a first stage has pre_id 0. Camp 4 wraps round to
 * face camp 1.
 */
function dungeonOf(camp: number, stage: number) {
  const id = camp * 1000 + stage;
  const row = {
    type: camp,
    pre_id: stage > 1 ? id - 1 : 0,
    first_award: [
      { tid: MoneyId.CAMP_BATTLE_COIN, num: 40 + 20 * stage },
      { tid: MoneyId.GOLD_COIN, num: 10 * stage },
    ],
    award: [{ tid: MoneyId.CAMP_BATTLE_COIN, num: 10 + 5 * stage }],
    // Each camp stands against the next one.
    enemies: guardsOf(id, 5 * stage - 3, {
      count: Math.min(6, stage),
      strength: 0.5 + stage / 30,
      camp: (camp % 4) + 1,
    }),
  };
  return [id, row];
}

export default Object.fromEntries(
  [1, 2, 3, 4].flatMap((camp) => Array.from({ length: STAGES }, (_, at) => dungeonOf(camp, at + 1))),
);

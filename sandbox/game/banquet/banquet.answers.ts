/*
 * Runs a card game of five floors as a timed event. The player chooses a main prize for the floor,
 * then turns cards, each of which takes a prize from one pool, and may go up a floor once the main
 * prize has come out. The handlers share one state per run: `own()` gives the live object, which
 * they change in place before `tellState` sends it again.
 */
import * as wire from '#activity/banquet/messages';
import { TEXT_CHOOSE_FIRST } from '#activity/banquet/texts';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { Draws, type Prize, prize } from '../events/draws';
import { operateEvent } from '../events/schedule';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';

const CARDS = 36;
const COST = 1;
const ID_STEP = 10;

const choice = (tid: number, num: number) => ({ tid, num });
/** What can be chosen on each floor. */
const FLOORS = [
  [choice(110055, 1), choice(110401, 3), choice(111104, 3), choice(110034, 5)],
  [choice(110055, 2), choice(110401, 5), choice(110402, 1), choice(110043, 10)],
  [choice(110057, 1), choice(110401, 8), choice(110402, 2), choice(110054, 10)],
  [choice(110057, 1), choice(110055, 5), choice(110402, 4), choice(110034, 20)],
  [choice(110057, 2), choice(110401, 20), choice(110402, 8), choice(110055, 8)],
];
/**
 * The id joins floor and place: the third award of floor 2 is 2 * 10 + 2 = 22. The lowest is 10,
 * so 0 can mean that nothing is chosen, and the dishes' ids, 1 to 6, don't clash.
 */
const AWARDS = FLOORS.flatMap((awards, at) =>
  awards.map((award, place) => ({ id: (at + 1) * ID_STEP + place, floor: at + 1, ...award })),
);
/** The prizes on the other cards: item, count, and number of cards. */
const DISHES: readonly (readonly [tid: number, count: number, cards: number])[] = [
  [110054, 1, 2],
  [110043, 1, 3],
  [110053, 1, 5],
  [111103, 1, 6],
  [113009, 1, 9],
  [110033, 1, 10],
];

export default function banquet(game: Game): void {
  const type = OPERATE_ACTIVITY_TYPE.NEW_YEAR_BANQUET;
  const event = operateEvent(game, {
    type,
    days: [1, 7],
    every: 14,
    // Relies on `tellState`, `own` and `draws`, which are declared further down, so it must not
    // run until those lines have.
    tell: (): void => {
      game.send(wire.M_AA_NEWYEAR_LOTTERY_CFG, { maxGridNum: CARDS, itemNum: COST, awardList: AWARDS });
      tellState();
    },
  });
  const own = event.perRun(() => ({ floor: 1, chosen: 0, turned: [] as number[], found: new Map<number, number>() }));
  const draws = new Draws(game, event, {
    of: type,
    pool: (): Prize[] => {
      const { id, tid, num } = need(AWARDS.find(({ id }) => id === own().chosen));
      // With the single main prize the cards add up to 1 + 2 + 3 + 5 + 6 + 9 + 10 = 36, which has
      // to match `CARDS`.
      const dishes = DISHES.map(([tid, count, cards], at) => prize(at + 1, tid, count, cards, cards));
      return [prize(id, tid, num, 1, 1), ...dishes];
    },
    fare: { free: 1, ticket: { tid: wire.INVITATION, count: COST } },
  });
  const tellState = () =>
    game.send(wire.M_AA_NEWYEAR_LOTTERY_INFO, {
      floor: own().floor,
      posList: own().turned,
      freeNum: draws.freeLeft,
      selectList: [...own().found].map(([type, value]) => ({ type, value })),
      id: own().chosen,
    });

  event.on(wire.C_AA_NEWYEAR_LOTTERY_SELECT, ({ id }) => {
    need(!own().chosen, Refused.CLAIMED);
    need(AWARDS.some((award) => award.id === id && award.floor === own().floor));
    own().chosen = id;
    game.send(wire.M_AA_NEWYEAR_LOTTERY_SELECT, {});
    tellState();
  });
  event.on(wire.C_AA_NEWYEAR_LOTTERY_DO, ({ pos: { value: pos } }) => {
    const { floor, chosen, turned, found } = own();
    need(chosen, TEXT_CHOOSE_FIRST);
    // The position has no influence on the prize; it only marks which card is used up.
    need(pos > 0 && pos <= CARDS && !turned.includes(pos));
    const [{ id, awards }] = draws.draw();
    turned.push(pos);
    if (id === chosen) found.set(floor, id);
    game.send(wire.M_AA_NEWYEAR_LOTTERY_DO, { awardList: awards });
    tellState();
  });
  event.on(wire.C_AA_NEWYEAR_LOTTERY_NEXT, () => {
    const { floor, found } = own();
    need(found.has(floor), Refused.NOT_MET);
    need(floor < FLOORS.length);
    // `found` isn't reset, so the prizes of the earlier floors stay in the state that is sent.
    Object.assign(own(), { floor: floor + 1, chosen: 0, turned: [] });
    draws.refill();
    game.send(wire.M_AA_NEWYEAR_LOTTERY_NEXT, {});
    tellState();
  });
}

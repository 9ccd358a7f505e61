/*
 * Runs a card-turning game in five sessions. Turning cards draws prizes from the session's limited
 * stock and scores 10 points a card, and the score opens stages with awards to claim. The table of
 * the run holds the session's index, the turned positions and the claimed scores; score and
 * messages are derived from it. Claiming the last stage lets the player move on, which pays out
 * forgotten stages and clears the table.
 */
import { CARD_TICKET, TEN_CARDS } from '#activity/openCard/cardTable';
import * as wire from '#activity/openCard/messages';
import { TEXT_TAKE_FIRST, TEXT_TOO_FEW_CARDS } from '#activity/openCard/texts';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { PropBaseCmdVo } from '#items/prop/messages';
import { addItems, giveItems } from '../bag/items';
import { Draws, type Prize } from '../events/draws';
import { hallEvent } from '../events/schedule';
import { CELEBRATION_DAYS } from '../findDragon/celebration';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';

const TEXT_LAST = 7730548;
const ID = CampaignType.OPEN_CARD;
const POINTS = 10;

const item = (tid: number, count = 1) => ({ tid, count });
const STAGE_AWARDS = [item(111103, 2), item(110053, 2), item(110054), item(110401, 2)];

/**
 * Below a session's cards lie one of the first prize, two of the second and so on. The last prize fills what is left.
 */
const session = (
  id: number,
  cards: number,
  needs: readonly number[],
  choice: Prize['awards'],
  best: Prize['awards'],
) => {
  // The four prizes here have stocks of 1, 2, 3 and 4, ten in all. Session 1 has 16 cards, so rest
  // is 6. A session needs more than ten cards, or nothing is left for the last prize.
  const below = [...best, item(110054), item(110043), item(110053)];
  const rest = cards - (below.length * (below.length + 1)) / 2;
  const stocks = [...below.map((award, at) => [award, at + 1] as const), [item(110033, 2), rest] as const];
  // The scores before the last take their awards from STAGE_AWARDS by place, so needs can have at
  // most five entries. The last score offers the choice instead.
  const stages = needs.slice(0, -1).map((score, at) => ({ score, awardList: [STAGE_AWARDS[at]] }));
  // Ids don't overlap between sessions: the first has 100 to 104, the second 200 to 204. The
  // stocks add up to the number of cards.
  return {
    id,
    cards: Array.from({ length: cards }, (_, at) => at + 1),
    stages: [...stages, { score: needs[needs.length - 1], awardList: choice }],
    prizes: stocks.map(([award, stock], at): Prize => ({ id: 100 * id + at, awards: [award], weight: stock, stock })),
  };
};

const SESSIONS = [
  session(1, 16, [30, 60, 90, 110], [item(110055, 2), item(110401, 5), item(111104, 5)], [item(110055)]),
  session(2, 18, [40, 80, 120, 150], [item(110057), item(110401, 8), item(110043, 10)], [item(110055)]),
  session(3, 20, [40, 80, 120, 160, 190], [item(110057, 2), item(110401, 12), item(110034, 15)], [item(110057)]),
  session(4, 24, [60, 110, 160, 200, 230], [item(110057, 3), item(110401, 18), item(110402, 5)], [item(110057)]),
  session(5, 24, [60, 110, 160, 200, 230], [item(110057, 5), item(110401, 30), item(110402, 10)], [item(110057)]),
];

export default function openCard(game: Game): void {
  const event = hallEvent(game, {
    id: ID,
    hall: HallType.KINGDOM_CELEBRATION,
    sort: 3,
    ...CELEBRATION_DAYS,
    tell: (): void => {
      game.send(wire.M_HAPPY_LOTTERY_CFG, {
        sessionList: SESSIONS.map(({ id, cards, stages }) => ({ sessionId: id, cardList: cards, stageList: stages })),
      });
      game.send(wire.M_HAPPY_LOTTERY_INFO, { beginTime: event.run?.start, endTime: event.run?.end });
      tellOwn();
    },
  });
  // session is an index from 0, one less than the id that is sent.
  const table = event.perRun(() => ({ session: 0, turned: [] as number[], taken: [] as number[] }));
  const session = () => need(SESSIONS[table().session]);
  const score = () => POINTS * table().turned.length;
  const draws = new Draws(game, event, {
    of: ID,
    pool: () => session().prizes,
    fare: { free: 1, ticket: item(CARD_TICKET) },
  });
  const tellOwn = () =>
    game.send(wire.M_HAPPY_LOTTERY_MY_INFO, {
      sessionId: session().id,
      score: score(),
      posList: table().turned,
      stageHadList: table().taken,
      freeTime: draws.freeLeft,
    });

  event.on(wire.C_HAPPY_LOTTERY_LOTTERY, ({ type, pos }) => {
    const count = type.value === wire.FlipKind.TEN ? TEN_CARDS : 1;
    // filter makes a new array, so the splice below leaves the session's own cards untouched.
    const down = session().cards.filter((card) => !table().turned.includes(card));
    need(down.length >= count, TEXT_TOO_FEW_CARDS);
    // A single turn names its card, which must still be face down. This is checked before the
    // draw, so a refusal comes before any prize is drawn.
    if (count === 1) need(down.includes(pos.value));
    const won = draws.draw(count);
    if (count === 1) table().turned.push(pos.value);
    for (let left = count; count > 1 && left > 0; left--) {
      // Removing the card from down keeps it from being picked twice in the same turn.
      table().turned.push(...down.splice(game.chance.between(0, down.length - 1), 1));
    }
    tellOwn();
    game.send(wire.M_HAPPY_LOTTERY_LOTTERY, { awardList: won.flatMap(({ awards }) => awards) });
  });
  event.on(
    wire.C_HAPPY_LOTTERY_DRAW,
    ({ score: wanted, award: { tid, count } }) => {
      const stage = need(session().stages.find((stage) => stage.score === wanted));
      const award = need(stage.awardList.find((award) => award.tid === tid && award.count === count));
      need(!table().taken.includes(wanted), Refused.CLAIMED);
      need(score() >= wanted, Refused.NOT_MET);
      // Recorded by score, so taking one award of the last stage closes the other two.
      table().taken.push(wanted);
      addItems(game, [award]);
      tellOwn();
      game.send(wire.M_HAPPY_LOTTERY_DRAW, { score: wanted, award });
    },
    { award: new PropBaseCmdVo() },
  );
  event.on(wire.C_HAPPY_LOTTERY_NEXT, () => {
    const { stages } = session();
    need(table().taken.includes(stages[stages.length - 1].score), TEXT_TAKE_FIRST);
    need(SESSIONS[table().session + 1], TEXT_LAST);
    // The last stage is already in taken here, so its whole choice is not given away. If 60 was
    // left unclaimed in session 1, its two of 110053 are handed over.
    const forgotten = stages.filter(({ score: wanted }) => score() >= wanted && !table().taken.includes(wanted));
    if (forgotten.length)
      giveItems(
        game,
        forgotten.flatMap(({ awardList }) => awardList),
      );
    // Comes after the payout, because emptying turned brings the score back to 0.
    Object.assign(table(), { session: table().session + 1, turned: [], taken: [] });
    // By now pool returns the prizes of the new session.
    draws.refill();
    tellOwn();
    game.send(wire.M_HAPPY_LOTTERY_NEXT, { sessionId: session().id });
  });
}

/*
 * Runs a weekly lottery in which each draw gives a prize at once and a numbered ticket for a later
 * grand prize. Tickets can be drawn for five days; twelve hours after that the winning number is
 * chosen, winners get mail and those who took part may claim an award. Tickets, winning number and
 * award state are kept per run, and the handlers and the scheduled opening all work on them. A
 * list of winners mixes the player's own win with names made up from the rivals.
 */
import {
  C_DIVINE_LOTTERY,
  C_DIVINE_TAKE_JOIN_AWARD,
  C_DIVINE_WINNERS,
  JoinAward,
  M_DIVINE_GIFT_BUY,
  M_DIVINE_GIFT_INFO,
  M_DIVINE_INFO,
  M_DIVINE_LOTTERY,
  M_DIVINE_OPEN,
  M_DIVINE_TAKE_JOIN_AWARD,
  M_DIVINE_TICKET_UPDATE,
  M_DIVINE_WINNERS,
  TicketState,
} from '#activity/divination/messages';
import { PARAM_FARE } from '#activity/divination/params';
import type { DivineAwardVo } from '#activity/divination/records';
import { TEXT_ENDED, TEXT_NO_TURNS } from '#activity/divination/texts';
import { rowsOf } from '#content/tables';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { MoneyId } from '#core/money/MoneyId';
import { rechargeType } from '#pay/recharge/rechargeType';
import { addItems } from '../bag/items';
import { Chance } from '../Chance';
import { Draws, prize } from '../events/draws';
import { openServerTime, type Run } from '../events/Event';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';
import { sendMail } from '../mail/sendMail';
import { parameter } from '../parameter';
import { packOf, sellPacks } from '../recharge/packs';
import { need, Refused } from '../refusal';
import { DAY, HOUR } from '../time';

const TURNS = 3;
const DAYS = 7;
const DIVINING_DAYS = 5;
/** The winning number comes at noon. */
const WAIT = 12 * HOUR;
/**
 * Five digits, so no ticket can equal the 0 that stands for a winning number not yet chosen.
 */
const NUMBERS = [10_000, 99_999] as const;
/** The odds of each ticket. */
const LUCK = 0.02;
const WINNERS = 3;
const SERVERS = 9;

const PRIZES = Object.entries(rowsOf<DivineAwardVo>('divineAward')).map(([id, row]) =>
  prize(Number(id), need(row).tid, need(row).num, need(row).rate),
);
const GIFT = packOf(1, '占卜礼包', 30, 2, { 100002: 300, 110530: 1, 110054: 1, 111103: 5 });
const JOIN_AWARD = [
  { tid: 110401, count: 1 },
  { tid: 111103, count: 3 },
  { tid: MoneyId.COPPER_COIN, count: 20_000 },
];
const GRAND_PRIZE = [
  { tid: MoneyId.GOLD_COIN, count: 8888 },
  { tid: 110057, count: 5 },
];

export default function divination(game: Game): void {
  const event = hallEvent(game, {
    id: CampaignType.DIVINE,
    hall: HallType.CAMPAIGN,
    sort: 5,
    days: [1, DAYS],
    every: DAYS,
    // The opening is set for its hour when a run begins, and falls within the run: 5.5 days after
    // the start of 7.
    begin: () => event.run && game.at(openTimeOf(event.run), open),
    tell: (): void => {
      const run = need(event.run);
      game.send(M_DIVINE_INFO, {
        remainNum: TURNS - draws.total,
        lotteryEndTime: endOf(run),
        openTime: openTimeOf(run),
        winningNum: own().winningNum,
        divineTickets: own().tickets.map((_, at) => ticket(at)),
        state: own().state,
      });
      game.send(M_DIVINE_GIFT_INFO, { awardList: GIFT.awards, buyTime: gifts.bought(GIFT.id), limitNum: GIFT.limit });
    },
  });
  // The award state goes from NONE to READY at the opening, and to TAKEN by the claim. Without a
  // ticket it stays NONE.
  const own = event.perRun(() => ({ tickets: [] as number[], winningNum: 0, state: JoinAward.NONE as number }));
  const draws = new Draws(game, event, {
    of: CampaignType.DIVINE,
    pool: () => PRIZES,
    fare: { ticket: { tid: parameter(PARAM_FARE), count: 1 } },
  });
  const gifts = sellPacks(game, event, {
    type: rechargeType.DIVINE_GIFT,
    rows: [GIFT],
    onSold: (_, buyNum) => game.send(M_DIVINE_GIFT_BUY, { buyNum }),
  });

  // The exact end already counts as over, so the last ticket must be drawn before it.
  const isOver = () => game.now() >= endOf(need(event.run));
  /** A ticket's number is shown when no more tickets can be had. */
  const ticket = (at: number) =>
    isOver()
      ? { index: at + 1, state: TicketState.OPEN, num: own().tickets[at] }
      : { index: at + 1, state: TicketState.SEALED, num: 0 };
  // Compares numbers instead of keeping a flag, so a freely chosen number that happens to equal a
  // ticket wins as well. Before the opening it is false.
  const isWinner = () => own().tickets.includes(own().winningNum);

  function open(): void {
    const { tickets } = own();
    // The odds grow with the tickets: three give 0.02 * 3 = 0.06. If luck strikes, one of the
    // player's own numbers is chosen, otherwise one from the whole range.
    const isLucky = game.chance.roll(LUCK * tickets.length);
    own().winningNum = isLucky ? game.chance.draw(tickets) : game.chance.between(...NUMBERS);
    if (tickets.length) own().state = JoinAward.READY;
    // Must follow the choice of the number, which `isWinner` reads.
    if (isWinner()) sendMail(game, { title: '天命大奖', text: '主公签号正应天命，请查收大奖。', gifts: GRAND_PRIZE });
    game.send(M_DIVINE_OPEN, { winningNum: own().winningNum, state: own().state });
  }

  /** The winners of all servers, the latest first. */
  const winners = () => {
    const list = [];
    const { name, serverId } = game.player;
    let time = openTimeOf(need(event.run));
    // The player's win stands first, under the time of the current run; wins of his earlier runs
    // aren't known here, as tickets last for one run.
    if (isWinner()) list.push({ playerName: name, serverId, time });
    // Goes back week by week from this run's opening to the time the server opened. An opening
    // still to come is passed over by the inner loop's check of the time.
    for (; time > openServerTime(game); time -= DAYS * DAY) {
      // Built from the opening time instead of using the game's own chance, so that each opening's
      // names depend on its time and asking for the list doesn't use up the game's luck.
      const chance = new Chance(time);
      for (let i = 0; i < WINNERS && time <= game.now(); i++) {
        list.push({ playerName: chance.draw(game.world.rivals).name, serverId: chance.between(1, SERVERS), time });
      }
    }
    return list;
  };

  event.on(C_DIVINE_LOTTERY, () => {
    need(!isOver(), TEXT_ENDED);
    need(draws.total < TURNS, TEXT_NO_TURNS);
    // The draw comes before the ticket is added, so a draw that is refused leaves no ticket
    // behind.
    const [{ awards }] = draws.draw();
    own().tickets.push(game.chance.between(...NUMBERS));
    game.send(M_DIVINE_LOTTERY, { awardList: awards, remainNum: TURNS - draws.total });
    // The ticket is sent only now, or the page would show it before it has flown to its place.
    game.send(M_DIVINE_TICKET_UPDATE, { divineTicket: ticket(own().tickets.length - 1) });
  });
  event.on(C_DIVINE_TAKE_JOIN_AWARD, () => {
    // Asked before the check for READY, so that a second claim is told it was claimed and not that
    // the condition isn't met.
    need(own().state !== JoinAward.TAKEN, Refused.CLAIMED);
    need(own().state === JoinAward.READY, Refused.NOT_MET);
    // The state changes before the goods are given, so the award can be had once a run.
    own().state = JoinAward.TAKEN;
    addItems(game, JOIN_AWARD);
    game.send(M_DIVINE_TAKE_JOIN_AWARD, { awardList: JOIN_AWARD, state: JoinAward.TAKEN });
  });
  event.on(C_DIVINE_WINNERS, () => game.send(M_DIVINE_WINNERS, { winnerList: winners() }));
}

/**
 * For a run that starts at midnight on day 1, drawing ends as day 6 begins, and the number comes
 * at noon that day.
 */
const endOf = ({ start }: Run): number => start + DIVINING_DAYS * DAY;
const openTimeOf = (run: Run): number => endOf(run) + WAIT;

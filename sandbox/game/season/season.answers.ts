/*
 * Sets up the events of the season hall, which share one schedule: first recharge, login days,
 * packs, a rebate and a ranking of payers. Each event's tell sends its settings, its times and the
 * player's own standing. Claims go through Tiers, which knows the progress and the rows taken, and
 * the own standing is sent again afterwards. Recorded payments drive the first gift, the rebate,
 * the stages and the ranking, so none of these keeps a sum of its own.
 */
import * as wire from '#activity/season/messages';
import { rowsOf } from '#content/tables';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { MoneyId } from '#core/money/MoneyId';
import { rechargeType } from '#pay/recharge/rechargeType';
import { shareOf } from '../chart/ranking';
import { onDeed } from '../deeds';
import type { Event } from '../events/Event';
import { Race } from '../events/race';
import { hallEvent } from '../events/schedule';
import { deedsOf, Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { isPlayer } from '../player';
import { sellPacks } from '../recharge/packs';
import { addToPayments } from '../recharge/payments';
import { FIRST_GIFT, LOGIN_DAYS, PACKS, RANK_PRIZES, STAGES } from './awards';

const { SEASON_FIRST_PAY, SEASOON_LOGIN, SEASON_PREFERENCE, SEASON_RETURN, SEASON_SUPER_RICH } = CampaignType;
/** Two days lie between the seasons. */
const SEASON = { hall: HallType.SEASON_ACTIVITY, days: [1, 12], every: 14 } as const;
/**
 * The most gold that one run gives back.
 */
const ALLOWANCE = 3000;
const BEST_RIVAL = 16_000;
/**
 * Among the rivals, each place divisible by this number hides its name.
 */
const SHY_RIVALS = 4;

/**
 * Without a run both times are undefined.
 */
const times = ({ run }: Event, actId: number) => ({ actId, beginTime: run?.start, endTime: run?.end });

function firstRecharge(game: Game): void {
  const event = hallEvent(game, {
    ...SEASON,
    id: SEASON_FIRST_PAY,
    sort: 1,
    // Reaches gift and tellOwn, which are declared after the event because they need it; it must
    // not run before they exist.
    tell(): void {
      game.send(wire.M_SEASON_FIRST_PAY_CFG, { needGold: FIRST_GIFT.need, awardList: FIRST_GIFT.awards });
      game.send(wire.M_SEASON_FIRST_PAY_INFO, times(event, SEASON_FIRST_PAY));
      tellOwn();
    },
  });
  // Progress comes from the payments recorded as deeds, not from a counter here.
  const gift = new Tiers(game, event, { rows: [FIRST_GIFT], deed: 'pay' });
  // With a single row the number of taken gifts is 0 or 1, which serves as the flag.
  const tellOwn = () =>
    game.send(wire.M_SEASON_FIRST_PAY_MY_INFO, { accGold: gift.progress(), isDraw: gift.taken().size });
  event.on(wire.C_SEASON_FIRST_PAY_DRAW, () => {
    // The claim comes first, since tellOwn reads the taken gifts.
    gift.claim(FIRST_GIFT.id);
    game.send(wire.M_SEASON_FIRST_PAY_DRAW, { succ: 0 });
    tellOwn();
  });
}

function loginDays(game: Game): void {
  const event = hallEvent(game, {
    ...SEASON,
    id: SEASOON_LOGIN,
    sort: 2,
    tell(): void {
      game.send(wire.M_SEASON_LOGIN_CFG, {
        stageList: LOGIN_DAYS.map(({ id, awards }) => ({ day: id, awardList: awards })),
      });
      game.send(wire.M_SEASON_LOGIN_INFO, { beginTime: event.run?.start, endTime: event.run?.end });
      tellOwn();
    },
  });
  // Progress is the day of the event and not a count of logins, so a player who first comes on day
  // 3 has a progress of 3.
  const days = new Tiers(game, event, { rows: LOGIN_DAYS, progress: (): number => event.day });
  const tellOwn = () => game.send(wire.M_SEASON_LOGIN_MY_INFO, { drawList: [...days.taken()] });
  event.on(wire.C_SEASON_LOGIN_DRAW, ({ day }) => {
    days.claim(day.value);
    game.send(wire.M_SEASON_LOGIN_DRAW, { succ: 0, day: day.value });
    tellOwn();
  });
}

function shop(game: Game): void {
  const event = hallEvent(game, {
    ...SEASON,
    id: SEASON_PREFERENCE,
    sort: 3,
    tell(): void {
      game.send(wire.M_SEASON_SHOP_CFG, {
        stageList: PACKS.map(({ id, limit, awards }) => ({ itemId: id, limit, awardList: awards })),
      });
      game.send(wire.M_SEASON_SHOP_INFO, times(event, SEASON_PREFERENCE));
      // Packs that weren't bought are left out instead of being sent with 0.
      game.send(wire.M_SEASON_SHOP_MY_INFO, {
        buyList: packs.list().flatMap(({ id, bought }) => (bought ? { itemId: id, buyCount: bought } : [])),
      });
    },
  });
  const packs = sellPacks(game, event, { type: rechargeType.SEASON_SHOP, rows: PACKS });
}

/** What the season's packs have cost comes back in gold, until the allowance is used up. */
function rebate(game: Game): void {
  const event = hallEvent(game, {
    ...SEASON,
    id: SEASON_RETURN,
    sort: 4,
    tell(): void {
      game.send(wire.M_SEASON_FEEDBACK_CFG, { maxGold: ALLOWANCE });
      game.send(wire.M_SEASON_FEEDBACK_INFO, times(event, SEASON_RETURN));
      game.send(wire.M_SEASON_FEEDBACK_MY_INFO, { useGold: returned() });
    },
  });
  /** The gold that has been returned. `more` is what is being paid right now. */
  const returned = (more = 0): number =>
    event.run ? Math.min(ALLOWANCE, more + deedsOf(game, 'pay', event.run, rechargeType.SEASON_SHOP)) : 0;
  // Pays the difference that this payment makes to the capped sum. With 2900 counted so far and
  // 300 being paid, it is min(3000, 3200) - 2900 = 100; once the allowance is used up, or without
  // a run, it is 0. This holds only while the current payment isn't yet among the recorded deeds.
  addToPayments(game, (paid, type) =>
    type === rechargeType.SEASON_SHOP ? [{ tid: MoneyId.GOLD_COIN, count: returned(paid) - returned() }] : [],
  );
  // The deed of the payment has been reported by now, so the client gets the new sum of returned
  // gold.
  onDeed(game, ({ kind, of }) => kind === 'pay' && of === rechargeType.SEASON_SHOP && event.tell());
}

/**
 * Kept with the game and not with a run, so the choice carries over into the next season. Names
 * are shown until the player decides otherwise.
 */
class Discretion {
  isNameHidden = false;
}

function superRich(game: Game): void {
  const event = hallEvent(game, {
    ...SEASON,
    id: SEASON_SUPER_RICH,
    sort: 5,
    tell(): void {
      game.send(wire.M_SEASON_SUPER_RICH_CFG, {
        stageList: STAGES.map(({ id, need, awards }) => ({ index: id, score: need, awardList: awards })),
        rankList: RANK_PRIZES.map(({ min, max, awards }) => ({ min, max, awardList: awards })),
      });
      game.send(wire.M_SEASON_SUPER_RICH_INFO, { endTime: event.run?.end });
      tellOwn();
    },
    // The run that ended is handed on, so that the prizes are reckoned for it. The event's name
    // comes from the hall's table.
    end: (run) => race.mailPrize(rowsOf<{ name: string }>('campaignHall')[SEASON_SUPER_RICH]?.name ?? '', run),
  });
  const stages = new Tiers(game, event, { rows: STAGES, deed: 'pay' });
  const race = new Race(game, event, {
    awards: RANK_PRIZES,
    // Counts the payments of the run that is asked for, which need not be the current one when
    // prizes are mailed.
    own: (run) => deedsOf(game, 'pay', run),
    of: (rival) => shareOf(game, rival, BEST_RIVAL),
  });
  const tellOwn = () =>
    game.send(wire.M_SEASON_SUPER_RICH_MY_INFO, {
      isShowName: Number(!game.state(Discretion).isNameHidden),
      score: stages.progress(),
      drawList: [...stages.taken()],
    });

  event.onQuestion(wire.C_SEASON_SUPER_RICH_RANK_LIST, () => {
    // The player's row follows the player's own choice. For rivals it depends on the place: 4, 8
    // and 12 are hidden, 1 to 3 are shown.
    const isShown = (id: string, place: number) =>
      isPlayer(game, id) ? !game.state(Discretion).isNameHidden : place % SHY_RIVALS > 0;
    game.send(wire.M_SEASON_SUPER_RICH_RANK_LIST, {
      rankList: race.rank().rows.map(({ id, name, value, place, vipLevel, level, camp, headPic }) => ({
        rangking: place,
        playId: id,
        playerName: name,
        vip: vipLevel,
        playerLvl: level,
        camp,
        headId: headPic,
        score: value,
        isShowName: Number(isShown(id, place)),
      })),
    });
  });
  event.on(wire.C_SEASON_SUPER_RICH_DRAW, ({ index }) => {
    stages.claim(index);
    game.send(wire.M_SEASON_SUPER_RICH_DRAW, { succ: 0, index });
    tellOwn();
  });
  event.on(wire.C_SEASON_SUPER_RICH_SET_SHOW_NAME, ({ isShowName }) => {
    // The message says whether to show the name, while the state says whether it is hidden, so 0
    // becomes true.
    game.state(Discretion).isNameHidden = isShowName.value === 0;
    tellOwn();
  });
}

export default function season(game: Game): void {
  firstRecharge(game);
  loginDays(game);
  shop(game);
  rebate(game);
  superRich(game);
}

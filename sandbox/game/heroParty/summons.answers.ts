/*
 * Answers the summoning of heroes. A request is checked, paid for by a free turn, tokens or gold,
 * and then drawn lot by lot from weighted pools; the heroes and items are handed out before the
 * client is told. The Tavern state holds the free turns, the times of the last free summons and
 * the draw counters that decide when a good hero is due. Its `info` goes to the client as it
 * stands, so its field names are part of the message.
 */
import { COPPER_TOKEN, campToken, GOLD_TOKEN } from '#content/features/heroParty/tokens';
import { rowsOf } from '#content/tables';
import { ColorType } from '#core/color/ColorType';
import { SystemItemType } from '#core/config/SystemItemType';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { HeroCamp } from '#hero/config/configs';
import { HeroSource } from '#hero/own/HeroSource';
import { C_WISDOM_ACTION, C_WISDOM_INFO, M_WISDOM_ACTION, M_WISDOM_INFO } from '#hero/party/messages';
import type { HeroPartyConsumVo } from '#hero/party/records';
import { campOfSummon, costIdOf, PoolType, type Summon, SummonParam, SummonType, TEN } from '#hero/party/summons';
import type { Start } from '../../Account';
import type { Amount } from '../bag/Bag';
import { addItems, charge, owned } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { giveHero } from '../hero/owning';
import { qualityOf } from '../hero/tables';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { MINUTE } from '../time';

/**
 * Merges a further kind into the shared interface, so that reportDeed accepts 'summon' with its
 * type.
 */
declare module '../deeds' {
  interface DeedKinds {
    summon: 'draws, of their type';
  }
}

/**
 * One prize of a pool: a hero, or an item with its count. `percent` is its weight in the draw, and
 * `country` matters just for camp summons.
 */
interface Lot {
  readonly type: number;
  readonly country: number;
  readonly percent: number;
  readonly heroId?: number;
  readonly tId?: number;
  readonly count?: number;
}

const { FIRST, COPPER, GOLD } = SummonType;
const LOTS = Object.values(rowsOf<Lot>('heroPartyPool')) as Lot[];
const COSTS = rowsOf<HeroPartyConsumVo>('heroPartyCost');
const OPENINGS = Object.values(rowsOf<{ fun_id: number; level: number }>('functionOpen'));
/**
 * Without a row for camp calls this is 0, which lets a city of any level pass.
 */
const CAMP_LEVEL = OPENINGS.find((row) => row?.fun_id === SystemIconID.CAMP_CALL)?.level ?? 0;
const JADE_A_DRAW = 10;

class Tavern {
  readonly info = {
    freeCount: parameter(SystemItemType.HEROPARTY_FREECOUNT),
    lastCopperTime: 0,
    lastGoldTime: 0,
    sumTime: 0,
    normalSumTime: 0,
    use_camp_wei_count: 0,
    use_camp_wu_count: 0,
    use_camp_shu_count: 0,
    use_camp_qun_count: 0,
  };
  /** The heroes that the first free summons give. The tutorial counts on them. */
  readonly promised: number[];

  constructor(start: Start) {
    // Taken from the front, one for each free summon, until the list is empty.
    this.promised = start === 'new' ? [3010, 4006] : [];
  }
}

const tavern = (game: Game) => game.state(Tavern);
const tell = (game: Game) => game.send(M_WISDOM_INFO, tavern(game).info);
/**
 * The latest time of a free gold summon whose cool-down is over by now. A lastGoldTime at or
 * before it means that the next one is free.
 */
const longAgo = (game: Game) => game.now() - parameter(SystemItemType.HEROPARTY_GOLD_COOLTIME);

/** Pays for a summon, and returns whether it was free. */
function pay(game: Game, summon: Summon): boolean {
  const { type, count } = summon;
  const { info } = tavern(game);
  const now = game.now();
  if (type === FIRST) {
    // Works once: it needs a lastGoldTime of 0 and then sets another value. An ordinary free gold
    // summon closes it too.
    need(count === 1 && !info.lastGoldTime, Refused.CLAIMED);
    // The free gold summon must still be available. A minute is added, since the client's clock may be behind.
    info.lastGoldTime = longAgo(game) - MINUTE;
    return true;
  }
  // A single gold summon is free after the cool-down. A batch of ten doesn't use the free turn up.
  if (count === 1 && type === GOLD && info.lastGoldTime <= longAgo(game)) {
    info.lastGoldTime = now;
    return true;
  }
  const isCool = info.lastCopperTime + parameter(SystemItemType.HEROPARTY_COPPER_COOLTIME) <= now;
  // Free copper summons need both a turn left for today and a finished cool-down.
  if (count === 1 && type === COPPER && info.freeCount > 0 && isCool) {
    info.freeCount--;
    info.lastCopperTime = now;
    return true;
  }
  const { itemTId: tid, itemNum } = need(COSTS[costIdOf(summon)]);
  // Gold can stand in for missing tokens in gold summons alone. If ten draws cost 10 tokens and
  // the player has 7, he pays 7 tokens and 3 times the gold price for each of ten. Other types
  // must be paid wholly in tokens.
  const missing = type === GOLD ? Math.max(0, itemNum - owned(game, tid)) : 0;
  const each = parameter(count === 1 ? SummonParam.GOLD_FOR_ONE : SummonParam.GOLD_FOR_EACH_OF_TEN);
  charge(game, [
    { tid, count: itemNum - missing },
    { tid: MoneyId.GOLD_COIN, count: missing * each },
  ]);
  return false;
}

function draw(game: Game, type: number): Lot {
  const camp = campOfSummon(type);
  const pool = camp ? PoolType.CAMP : type === COPPER ? PoolType.COPPER : PoolType.GOLD;
  // Counts this draw before using the number. Each camp has its own counter, copper has one, and
  // the remaining types share `sumTime`.
  const made = ++tavern(game).info[camp?.counter ?? (type === COPPER ? 'normalSumTime' : 'sumTime')];
  // With TEN at 10, a draw that brings its counter to 10, 20 and so on takes from orange or better
  // heroes only. From a counter of 7, a batch of ten makes draws 8 to 17, and its third is the
  // sure one. Copper has no such draw.
  const isSure = type !== COPPER && made % TEN === 0;
  const fits = (lot: Lot) => !isSure || qualityOf(lot.heroId ?? 0) >= ColorType.ORANGE;
  const lots = LOTS.filter((lot) => lot.type === pool && (!camp || lot.country === camp.camp) && fits(lot));
  return game.chance.draw(lots, ({ percent }) => percent);
}

function seed(game: Game, start: Start): void {
  if (start === 'new') return;
  // Makes a free gold summon available at once. As the time is no longer 0, it also closes the
  // FIRST summon to these players.
  tavern(game).info.lastGoldTime = longAgo(game);
  addItems(game, [
    { tid: COPPER_TOKEN, count: 24 },
    { tid: GOLD_TOKEN, count: 7 },
    { tid: campToken(HeroCamp.QUN), count: 13 },
    { tid: campToken(HeroCamp.WEI), count: 3 },
    { tid: campToken(HeroCamp.SHU), count: 1 },
  ]);
}

function answerAction(game: Game, { type: { value: type }, count }: C_WISDOM_ACTION): void {
  const camp = campOfSummon(type);
  need((count === 1 || count === TEN) && (camp || (type >= FIRST && type <= GOLD)));
  need(!camp || game.player.mainCityLv.value >= CAMP_LEVEL, Refused.LEVEL);
  // A promised hero is used up by free summons only; paid ones leave the list alone. Once it is
  // empty, shift gives undefined and the drawn lots count.
  const promised = pay(game, { type, count }) ? tavern(game).promised.shift() : undefined;
  // Drawn even when a promised hero replaces the result, so the counters advance in either case.
  const lots = Array.from({ length: count }, () => draw(game, type));
  const heroIds = promised ? [promised] : lots.flatMap(({ heroId }) => heroId ?? []);
  const items = (promised ? [] : lots).flatMap(({ tId, count = 1 }): Amount[] => (tId ? [{ tid: tId, count }] : []));
  if (camp) items.push({ tid: MoneyId.EXCHANGE_JADE, count: count * JADE_A_DRAW });
  const rewards = (amounts: readonly Amount[]) => amounts.map(({ tid, count }) => ({ tId: tid, count }));
  // giveHero returns cards when the hero turns into them. The answer below lists him as a hero if
  // there are none, and otherwise as the cards he gave.
  const given = heroIds.map((id) => ({ id, cards: giveHero(game, id, HeroSource.SUMMON) }));
  addItems(game, items);
  tell(game);
  game.send(M_WISDOM_ACTION, {
    type,
    count,
    getHeroArr: given.flatMap(({ id, cards }) => (cards.length ? [] : { heroId: id })),
    getItemArr: rewards(items),
    getSoulItemArr: given.flatMap(({ id, cards }) =>
      cards.length ? { heroID: id, rewardItemArr: rewards(cards) } : [],
    ),
  });
  reportDeed(game, 'summon', { count, of: type });
}

export default function summons(game: Game): void {
  game.onSeed((start) => seed(game, start));
  game.onNewDay(() => {
    // Sets the free turns back to the daily number; unused ones don't add up.
    tavern(game).info.freeCount = parameter(SystemItemType.HEROPARTY_FREECOUNT);
    tell(game);
  });

  game.on(C_WISDOM_INFO, () => tell(game));
  game.on(C_WISDOM_ACTION, (command) => answerAction(game, command));
}

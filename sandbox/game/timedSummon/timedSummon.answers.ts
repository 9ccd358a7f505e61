/*
 * Runs a summon event in which the player wishes for one hero and draws heroes or items. Draws
 * picks the lots and counts the turns, and that count also drives the stage rewards. The wish
 * changes the weights and decides which hero comes on the guaranteed turns. Drawn heroes are
 * handed over here, while the items of a lot are its awards. The replies share one set of counters
 * with the event's message.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import {
  C_LIMITED_TIME_CHOOSE_SUMMON_HERO,
  C_LIMITED_TIME_SUMMON_GET_STAGE_REWARD,
  C_LIMITED_TIME_SUMMON_HERO,
  LIMITED_TIME_SUMMON_TYPE,
  M_LIMITED_TIME_CHOOSE_SUMMON_HERO_RETURN,
  M_LIMITED_TIME_SUMMON_GET_STAGE_RETURN,
  M_LIMITED_TIME_SUMMON_INFO,
  M_LMITED_TIME_SUMMON_HERO_RETURN,
  TimedSummonParam,
} from '#activity/timedSummon/messages';
import type { SummonRateRow } from '#activity/timedSummon/records';
import { SURE_EVERY } from '#content/features/timedSummon/odds';
import { rowsOf } from '#content/tables';
import { ColorType } from '#core/color/ColorType';
import { HeroSource } from '#hero/own/HeroSource';
import { ItemRules } from '../bag/ItemRules';
import { Draws, type Prize } from '../events/draws';
import { operateEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { giveHero } from '../hero/owning';
import { qualityOf } from '../hero/tables';
import { parameter } from '../parameter';
import { need } from '../refusal';
import { DAY, midnightOf } from '../time';

/**
 * One entry of the pool, either a hero or an amount of an item.
 */
interface Lot extends Prize {
  /** 0 for an item. */
  readonly hero: number;
}

const { NOT_GET, CAN_GET, GOT } = LIMITED_TIME_SUMMON_TYPE;
const POOL = 1;
/**
 * The table's key becomes the numeric id, and rows of other pools are left out.
 */
const RATES = Object.entries(rowsOf<SummonRateRow & { count: number }>('limitedTimeSummonRate')).flatMap(([id, row]) =>
  row?.pool === POOL ? { ...row, id: Number(id) } : [],
);
/**
 * The heroes that may be wished for. The first of them is the wish until the player chooses
 * another.
 */
const CANDIDATES = RATES.map(({ hero }) => hero).filter((id) => qualityOf(id) >= ColorType.RED);
const TICKET = parameter(TimedSummonParam.TICKET);
const FARE = { free: 1, ticket: { tid: TICKET, count: 1 }, goldLimit: parameter(TimedSummonParam.GOLD_LIMIT) };
const STAGES = [
  { id: 1, need: 10, awards: [{ tid: 110043, count: 5 }] },
  { id: 2, need: 30, awards: [{ tid: TICKET, count: 5 }] },
  { id: 3, need: 60, awards: [{ tid: 110055, count: 1 }] },
  { id: 4, need: 100, awards: [{ tid: TICKET, count: 10 }] },
  { id: 5, need: 150, awards: [{ tid: 110057, count: 1 }] },
];

export default function timedSummon(game: Game): void {
  const event = operateEvent(game, {
    type: OPERATE_ACTIVITY_TYPE.LIMIT_TIME_SUMMON,
    days: [1, 7],
    every: 14,
    tell: () =>
      game.send(M_LIMITED_TIME_SUMMON_INFO, {
        heroList: CANDIDATES,
        heroId: wish().heroId,
        poolId: POOL,
        stageInfoList: stages(),
        ...counters(),
      }),
  });
  const wish = event.perRun(() => ({ heroId: CANDIDATES[0] }));
  // Built anew on each call, because the weights depend on the current wish. A hero's lot has no
  // awards, since the hero is given separately after the draw.
  const lots = (): Lot[] =>
    RATES.map(({ id, hero, tid, count, rate, wish_rate }) => ({
      id,
      hero,
      awards: hero ? [] : [{ tid, count }],
      weight: hero === wish().heroId ? wish_rate : rate,
    }));
  const draws = new Draws<Lot>(game, event, {
    of: OPERATE_ACTIVITY_TYPE.LIMIT_TIME_SUMMON,
    pool: lots,
    // Turns divisible by SURE_EVERY give the wished hero; undefined leaves the turn to the
    // weights.
    sure: (turn) => (turn % SURE_EVERY ? undefined : lots().find(({ hero }) => hero === wish().heroId)),
    fare: FARE,
  });
  const tiers = new Tiers(game, event, {
    rows: STAGES,
    progress: (): number => draws.total,
    codes: [NOT_GET, CAN_GET, GOT],
  });
  const stages = () =>
    tiers.list().map(({ id, need, state, awards }) => ({ id, condition: need, status: state, rewardList: awards }));
  // After a guaranteed turn the remainder is 0, so remainTimes starts again at SURE_EVERY and
  // never gets down to 0. The time of the next free draw is the coming midnight, or 0 if one is
  // left now.
  const counters = () => ({
    times: draws.total,
    remainTimes: SURE_EVERY - (draws.total % SURE_EVERY),
    freeTime: draws.freeLeft ? 0 : midnightOf(game.now()) + DAY,
    leftTimes: draws.goldLeft,
  });

  game.rules(ItemRules).scarce.add(TICKET);

  // The stages must be read before the draw, because the reply lists just those whose status it
  // changed. The gold price is per draw, and ten draws use a parameter of their own.
  event.on(C_LIMITED_TIME_SUMMON_HERO, ({ times: { value: times } }) => {
    need(times === 1 || times === 10);
    const before = stages();
    const gold = parameter(times === 1 ? TimedSummonParam.GOLD_FOR_ONE : TimedSummonParam.GOLD_FOR_EACH_OF_TEN);
    const won = draws.draw(times, { fare: { ...FARE, gold } });
    // Items become an empty list here and so drop out.
    const heroes = won.flatMap(({ hero }) =>
      hero ? { heroid: hero, rewardList: giveHero(game, hero, HeroSource.SUMMON) } : [],
    );
    // A hero for whom giveHero returned no rewards goes into the first list by id alone; one with
    // rewards goes into the second, together with them.
    game.send(M_LMITED_TIME_SUMMON_HERO_RETURN, {
      widsomHeroList: heroes.filter(({ rewardList }) => !rewardList.length).map(({ heroid }) => ({ heroid })),
      widsomItemList: heroes.filter(({ rewardList }) => rewardList.length),
      rewardList: won.flatMap(({ awards }) => awards),
      stageInfoList: stages().filter(({ status }, at) => status !== before[at].status),
      ...counters(),
    });
  });
  // The check limits the wish to the candidates, as the id comes from the client. Turns already
  // counted are kept, so a change of wish doesn't delay the guaranteed turn.
  event.on(C_LIMITED_TIME_CHOOSE_SUMMON_HERO, ({ heroId: { value: heroId } }) => {
    need(CANDIDATES.includes(heroId));
    wish().heroId = heroId;
    game.send(M_LIMITED_TIME_CHOOSE_SUMMON_HERO_RETURN, { heroId });
    event.tell();
  });
  // A claim that is refused must not reach the reply, which states GOT without looking it up
  // again.
  event.on(C_LIMITED_TIME_SUMMON_GET_STAGE_REWARD, ({ id: { value: id } }) => {
    tiers.claim(id);
    game.send(M_LIMITED_TIME_SUMMON_GET_STAGE_RETURN, { id, status: GOT });
    event.tell();
  });
}

/*
 * Answers the client's science messages and carries a research from the request to the reached
 * level. A request passes its checks and is paid for, then either ends at once or becomes a queue
 * job whose end does the same closing work. Academy holds the levels and the running queues, and
 * everything else is worked out from it when needed: prices, times, records, hero attributes and
 * power. For that reason Academy has to be changed before a record is sent.
 */
import { QueueType } from '#city/queue/QueueType';
import {
  C_SCIENCE_DATA,
  C_SCIENCE_UPGRADE,
  M_SCIENCE_DATA,
  M_SCIENCE_QUEUE_COUNT,
  M_SCIENCE_UPDATE,
  ResearchType,
} from '#city/science/messages';
import { rounded } from '#content/city/economy';
import { FASTER_RESEARCH, SCIENCES, TOP_SCIENCE_LEVEL } from '#content/features/science/sciences';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MoneyType } from '#core/money/MoneyType';
import { addItems, charge, costsOf } from '../bag/items';
import { City } from '../city/City';
import { onDeed, reportDeed } from '../deeds';
import type { Game } from '../Game';
import { addHeroShare } from '../hero/attributes';
import { tellHeroes } from '../hero/owning';
import { addPower } from '../power';
import { goldFor, startJob } from '../queue/jobs';
import { need, Refused } from '../refusal';
import { sum } from '../sum';
import { Academy, scienceFactor } from './Academy';

declare module '../deeds' {
  interface DeedKinds {
    research: 'levels that were reached, of the science';
  }
}

/**
 * Object keys are strings, so they are turned back into numbers before they serve as ids.
 */
const IDS = Object.keys(SCIENCES).map(Number);
/** From this level on the academy has a second queue. */
const TWO_QUEUES = 10;
const POWER_A_LEVEL = 20;

/**
 * An academy that isn't built yet counts as level 0.
 */
const academyLevel = (game: Game) => game.state(City).buildings.get(MainCityMapId.SCIENCE)?.level ?? 0;
const queueCount = (game: Game) => (academyLevel(game) >= TWO_QUEUES ? 2 : 1);
/**
 * Level 0 gives an empty list rather than attributes of value 0, and so does a science that raises
 * nothing.
 */
const attributesOf = (id: number, level: number) =>
  level ? (SCIENCES[id].raises ?? []).map((type) => ({ type, value: SCIENCES[id].step * level })) : [];

/** The price and the time of a science's next level, and the city level that it needs. */
function termsOf(game: Game, id: number) {
  const level = game.state(Academy).levelOf(id) + 1;
  const { from } = SCIENCES[id];
  // With from = 4, the first level weighs (1 + 4 / 4) * 1 = 2, which makes 480 copper and 320 wood
  // before rounding.
  const weight = (1 + from / 4) * level ** 1.7;
  const cost = [
    { type: MoneyType.COPPER_COIN_CONFIG, val: rounded(240 * weight) },
    { type: MoneyType.WOOD_CONFIG, val: rounded(160 * weight) },
    { type: MoneyType.STONES_CONFIG, val: rounded(100 * weight) },
  ];
  // Stones are asked for from level 3 on. The time is divided by the research factor, so a factor
  // of 1.25 turns 64 seconds into 51. With from = 4, level 3 needs city level 4 + 2 * 2 = 8.
  return {
    cost: level > 2 ? cost : cost.slice(0, 2),
    seconds: Math.round((32 * weight) / scienceFactor(game, FASTER_RESEARCH)),
    cityLevel: from + 2 * (level - 1),
  };
}

function recordOf(game: Game, id: number) {
  const academy = game.state(Academy);
  const level = academy.levelOf(id);
  // At the top level the preview stays on that level, so the next attributes equal the current
  // ones.
  const next = Math.min(level + 1, TOP_SCIENCE_LEVEL);
  const { from, step } = SCIENCES[id];
  const { cost, seconds, cityLevel } = termsOf(game, id);
  return {
    id,
    level,
    queueID: academy.running.get(id) ?? 0,
    status: Number(academyLevel(game) >= from),
    costArr: cost.map(({ type, val }) => ({ type, value64: val })),
    needCostTime: seconds,
    needMainCityLevel: cityLevel,
    curArr: attributesOf(id, level),
    nextArr: attributesOf(id, next),
    curAddAttr: step * level,
    nextAddAttr: step * next,
  };
}

function tellAll(game: Game): void {
  game.send(M_SCIENCE_QUEUE_COUNT, { count: queueCount(game) });
  game.send(M_SCIENCE_DATA, { list: IDS.map((id) => recordOf(game, id)) });
}

/**
 * Shared by the job's end and by research at once, where there is no running entry and the delete
 * changes nothing. The entry goes and the level rises before the record is built, since recordOf
 * reads both.
 */
function finish(game: Game, id: number): void {
  const academy = game.state(Academy);
  academy.running.delete(id);
  academy.levels.set(id, academy.levelOf(id) + 1);
  game.send(M_SCIENCE_UPDATE, { science: recordOf(game, id) });
  // This science shortens the time of every other one, so all records are sent again.
  if (id === FASTER_RESEARCH) tellAll(game);
  if (SCIENCES[id].raises) tellHeroes(game);
  reportDeed(game, 'research', { of: id });
}

/** Begins a research, or pays gold to have it at once; refuses what the player couldn't do. */
export function research(game: Game, id: number, type: number = ResearchType.IN_QUEUE): void {
  const academy = game.state(Academy);
  // The inner need turns away an id without a row before its from is read.
  need(academyLevel(game) >= need(SCIENCES[id]).from, Refused.NOT_MET);
  need(academy.levelOf(id) < TOP_SCIENCE_LEVEL, Refused.AT_TOP);
  // A free queue is required even for research at once, because this check comes before the type
  // is looked at.
  need(!academy.running.has(id) && academy.running.size < queueCount(game), Refused.BUSY);
  const { cost, seconds, cityLevel } = termsOf(game, id);
  need(game.player.mainCityLv.value >= cityLevel, Refused.LEVEL);

  const atOnce = type === ResearchType.AT_ONCE;
  // For a queued research goldFor gets 0 seconds, so both ways share one charge. It comes after
  // the checks, so a refused request isn't charged.
  charge(game, [...costsOf(cost), goldFor(atOnce ? seconds : 0)]);
  if (atOnce) {
    finish(game, id);
    return;
  }
  const { queueId } = startJob(game, { queue: QueueType.RESEARCH, seconds, onEnd: () => finish(game, id) });
  // The queue id has to be noted before the record is sent, as recordOf takes queueID from here.
  academy.running.set(id, queueId);
  game.send(M_SCIENCE_UPDATE, { science: recordOf(game, id) });
}

const ONE_MINUTE = 111051;

export default function science(game: Game): void {
  game.onSeed((start) => start === 'middle' && addItems(game, [{ tid: ONE_MINUTE, count: 20 }]));
  const levels = () => [...game.state(Academy).levels];
  addHeroShare(game, () => levels().flatMap(([id, level]) => attributesOf(id, level)));
  // Levels 3 and 5 in two sciences give 20 * 3 + 20 * 5 = 160.
  addPower(game, 'technologyFightingPower', () => sum(levels(), ([, level]) => POWER_A_LEVEL * level));

  game.on(C_SCIENCE_DATA, () => tellAll(game));
  game.on(C_SCIENCE_UPGRADE, ({ scienceID, type }) => research(game, scienceID.value, type.value));
  // The academy's level decides the queue count and each science's status, so both are told again
  // after its upgrade.
  onDeed(game, ({ kind, of }) => kind === 'upgradeBuilding' && of === MainCityMapId.SCIENCE && tellAll(game));
}

// The battle for a city: army against army, the winner staying on with the troops that he has left.
import { HonourType } from '#country/nation/constants';
import { FightType } from '#fight/data/enums';
import type { MapKDAMsgVo } from '#warmap/report/messages';
import type { Outcome, Remains } from '../battle/makeBattle';
import { keepReplay } from '../battle/replays';
import type { Side } from '../battle/Side';
import { fightOut } from '../battle/sides';
import { FIELDS } from '../country/honour';
import type { Game } from '../Game';
import { isPlayer } from '../player';
import type { Values } from '../records';
import { file, heroRowOf, heroRowsOf } from '../report/battleLogs';
import { sum } from '../sum';
import { armyOf } from '../warmapArmy/Armies';
import { damageCity, type Force, plunderOf, setForceTroops, sideOfForce, troopsOfForces, wallOf } from './cities';
import { defendersIn } from './news';
import type { War } from './Wars';

/** The share of its full strength that a wall loses. */
const WALL_DAMAGE = { taken: 0.25, held: 0.05 };

type HeroRow = Values<MapKDAMsgVo>;

function standing(game: Game, force: Force): Side {
  const side = sideOfForce(game, force);
  return { ...side, fighters: side.fighters.filter(({ troops }) => troops > 0) };
}

/** Healing can't bring back troops that were lost before this battle. */
function takeLosses(game: Game, force: Force, { fighters }: Remains): void {
  setForceTroops(game, force, ({ place, troops }) =>
    Math.min(troops, fighters.find((fighter) => fighter.place === place)?.troops ?? 0),
  );
}

function fightWaves(game: Game, war: War, defenders: readonly Force[]): Outcome[] {
  const { defence } = wallOf(game, war.city);
  const wall = defence ? { id: 1, hp: defence } : undefined;
  const manned = defenders.filter((force) => troopsOfForces(game, [force]));
  // If no defender has troops left, the last one fights all the same. Otherwise the report would have no fight to
  // replay.
  const [storming, holding] = [[...war.attackers], manned.length ? manned : defenders.slice(-1)];
  const outcomes: Outcome[] = [];
  while (storming.length && holding.length) {
    const outcome = fightOut(game, standing(game, storming[0]), { ...standing(game, holding[0]), wall });
    takeLosses(game, storming[0], outcome.attackers);
    takeLosses(game, holding[0], outcome.defenders);
    (outcome.isWin ? holding : storming).shift();
    outcomes.push(outcome);
  }
  return outcomes;
}

/** A row for each hero. The report also lists the heroes whose turn never came. */
const rollCall = (game: Game, forces: readonly Force[]): HeroRow[] =>
  forces.flatMap((force) => {
    const side = sideOfForce(game, force);
    return side.fighters.map(({ heroId }) => heroRowOf(side, heroId, 0, 0));
  });

/** One row for a hero, however many waves he has fought. */
function merged(rows: readonly HeroRow[]): HeroRow[] {
  const heroes = new Map<string, HeroRow>();
  for (const row of rows) {
    const key = `${row.playerId} ${row.tid}`;
    const total = (field: 'kills' | 'deaths') => Number(heroes.get(key)?.[field] ?? 0) + Number(row[field]);
    heroes.set(key, { ...row, kills: total('kills'), deaths: total('deaths') });
  }
  return [...heroes.values()];
}

/** Adds what each attacker earns for the battle. It stands with his first hero, since the report adds up his heroes. */
function withPrestige(rows: readonly HeroRow[]): HeroRow[] {
  const isFirst = (row: HeroRow) => row === rows.find(({ playerId }) => playerId === row.playerId);
  return rows.map((row) => (isFirst(row) ? { ...row, prestige: FIELDS[HonourType.PRESTIGE].worth } : row));
}

/** Carries out the battle for a city: fights, plunders and files the report. Returns whether the city was taken. */
export function storm(game: Game, war: War): boolean {
  const { attacker, attackers, city, from } = war;
  const defenders = defendersIn(game, war);
  const before = { totalHp: troopsOfForces(game, attackers), targetTotalHp: troopsOfForces(game, defenders) };
  const outcomes = fightWaves(game, war, defenders);
  const last = outcomes[outcomes.length - 1];
  const { isWin } = last;

  const wall = wallOf(game, city);
  const dropCityDefense = Math.min(wall.defence, Math.round(wall.most * WALL_DAMAGE[isWin ? 'taken' : 'held']));
  const plunder = isWin ? plunderOf(game, city).filter(({ count }) => count) : [];
  damageCity(game, city, dropCityDefense, plunder);
  const sharesOf = (armies: number) =>
    plunder.map(({ tid, count }) => ({ tid, count: armies * Math.floor(count / attackers.length) }));
  const own = attackers.filter(({ owner }) => isPlayer(game, owner.id));
  for (const { embattleId } of own) armyOf(game, embattleId).cargo.push(...sharesOf(1));

  if (![...attackers, ...defenders].some(({ owner }) => isPlayer(game, owner.id))) return isWin;
  file(game, city, keepReplay(game, FightType.FIGHT_WARFARE_MAP_PVP, outcomes), {
    ...before,
    attackerId: attacker.id,
    attackName: attacker.name,
    campId: attacker.camp,
    attackPosX: from.x,
    attackPosY: from.y,
    result: Number(!isWin),
    cityDefense: wall.defence - dropCityDefense,
    maxCityDefense: wall.most,
    dropCityDefense,
    awards: own.length ? sharesOf(own.length) : plunder,
    lossAwards: plunder,
    leftHp: troopsOfForces(game, attackers),
    targetLeftHp: troopsOfForces(game, defenders),
    targetMaxHp: sum(defenders, (force) => sum(sideOfForce(game, force).fighters, ({ maxTroops }) => maxTroops)),
    ackHeadId: sideOfForce(game, attackers[0]).leader.headPic,
    defHeadId: sideOfForce(game, defenders[defenders.length - 1]).leader.headPic,
    attackKDA: withPrestige(
      merged([
        ...outcomes.flatMap((wave) => heroRowsOf(wave.attackers, wave.body.statistics?.attackSide?.heroStatistics)),
        ...rollCall(game, attackers),
      ]),
    ),
    defendKDA: merged([
      ...outcomes.flatMap((wave) => heroRowsOf(wave.defenders, wave.body.statistics?.defenceSide?.heroStatistics)),
      ...rollCall(game, defenders),
    ]),
  });
  return isWin;
}

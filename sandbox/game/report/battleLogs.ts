// Fights on the map, and the logs that tell of them.
import { TroopsType } from '#city/camp/messages';
import type { FightType } from '#fight/data/enums';
import { M_MAP_BATTLE_LOG, type MapKDAMsgVo, type MapReportMsgVo } from '#warmap/report/messages';
import { MapBattleLogType } from '#warmap/tile/MapConst';
import type { Amount } from '../bag/Bag';
import type { Outcome, Remains } from '../battle/makeBattle';
import { keepReplay } from '../battle/replays';
import type { Side } from '../battle/Side';
import { fightOut } from '../battle/sides';
import { setTroops } from '../camp/soldiers';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import type { Values } from '../records';
import { sum } from '../sum';
import type { Tile } from '../warmap/Tile';
import { homeOf, playerAsOwner } from '../warmap/tiles';
import { type MapArmy, sideOfArmy } from '../warmapArmy/Armies';

/**
 * The number of logs that stay; the oldest go first.
 */
const KEPT = 100;
const HERO_UNIT = 1;
/** The log of a fight has the id of its replay. The ids of gatherings begin here, far above those. */
const FIRST_GATHERING = 1e9;

type Log = Values<MapReportMsgVo>;

/**
 * The player's logs, oldest first, with the ids he has read for each type of log.
 */
export class BattleLogs {
  all: (Log & { readonly fightId: string })[] = [];
  /** By `MapBattleLogType`. */
  readonly readMarks = new Map<number, Set<string>>(Object.values(MapBattleLogType).map((type) => [type, new Set()]));
  /**
   * Only ever counts up, which keeps the ids of gatherings distinct even after old logs are
   * dropped.
   */
  gatherings = 0;
}

/** The army attacks. `lostForGood` is the share of its fallen troops that doesn't recover. Its heroes keep the rest. */
export function fightWith(game: Game, army: MapArmy, defenders: Side, lostForGood = 1): Outcome {
  // The fight is carried out in full first; only then are the attackers' losses reduced to the
  // share that is lost for good.
  const outcome = fightOut(game, sideOfArmy(game, army), defenders);
  const { side } = outcome.attackers;
  const fighters = outcome.attackers.fighters.map((one) => {
    const before = side.fighters.find(({ place }) => place === one.place)?.troops ?? one.troops;
    // With 1000 troops before, 400 after and a share of 0.3, 180 of the 600 fallen are lost and
    // 820 remain. With the default of 1 the hero keeps the 400. A fighter that ends with more than
    // it had goes back to its number from before.
    return { ...one, troops: before - Math.round(lostForGood * Math.max(0, before - one.troops)) };
  });
  const attackers = { ...outcome.attackers, fighters };
  // Uses the adjusted numbers, so the heroes' troops agree with the outcome that is returned and
  // logged. Each hero of the army must be owned by the player.
  for (const { heroId, troops, lost } of lossesOf(attackers)) {
    setTroops(game, game.state(Heroes).owned.get(heroId)!, TroopsType.WORLD, troops - lost);
  }
  return { ...outcome, attackers };
}

/** Healing can't bring back troops that were lost before this battle. */
function lossesOf({ side, fighters }: Remains) {
  // Goes through the side as it entered the fight, so a fighter missing from the remains counts as
  // wholly lost: 500 before and none found gives a loss of 500.
  return side.fighters.map((before) => {
    const left = fighters.find(({ place }) => place === before.place)?.troops ?? 0;
    return { ...before, lost: Math.max(0, before.troops - left) };
  });
}

/**
 * A leader without an id is told as player '0'.
 */
export function heroRowOf({ leader }: Side, tid: number, kills: number, deaths: number): Values<MapKDAMsgVo> {
  const { id: playerId = '0', name: playerName, headPic: playerHeadId } = leader;
  return { type: HERO_UNIT, tid, kills, deaths, playerId, playerName, playerHeadId };
}

/**
 * The statistics are matched by position, so they must be in the order of the side's fighters. A
 * missing entry counts as no kills.
 */
export function heroRowsOf(own: Remains, statistics: readonly { kill?: unknown }[] = []): Values<MapKDAMsgVo>[] {
  return lossesOf(own).map(({ heroId, lost }, at) =>
    heroRowOf(own.side, heroId, Number(statistics[at]?.kill ?? 0), lost),
  );
}

/**
 * Sums over all who entered the fight. `after` can't exceed `before`, because a loss is never
 * negative.
 */
function troopsIn(remains: Remains) {
  const fighters = lossesOf(remains);
  return { before: sum(fighters, ({ troops }) => troops), after: sum(fighters, ({ troops, lost }) => troops - lost) };
}

/**
 * Call this before the tile changes hands or is cleared. `more` overrides fields of the log: awards, or another
 * attacker than the player.
 */
export function fileFight(game: Game, tile: Tile, type: FightType, outcome: Outcome, more: Log = {}): void {
  const { attackers, defenders, body } = outcome;
  const [attack, defence] = [troopsIn(attackers), troopsIn(defenders)];
  // The replay is stored first, as its id becomes the id of the log. `result` is 0 for a win of
  // the attackers and 1 otherwise.
  file(game, tile, keepReplay(game, type, [outcome]), {
    result: Number(!outcome.isWin),
    totalHp: attack.before,
    leftHp: attack.after,
    targetMaxHp: sum(defenders.fighters, ({ maxTroops }) => maxTroops),
    targetTotalHp: defence.before,
    targetLeftHp: defence.after,
    ackHeadId: attackers.side.leader.headPic,
    defHeadId: defenders.side.leader.headPic,
    attackKDA: heroRowsOf(attackers, body.statistics?.attackSide?.heroStatistics),
    defendKDA: heroRowsOf(defenders, body.statistics?.defenceSide?.heroStatistics),
    ...more,
  });
}

/**
 * The first amount is told as the award and the others as drops. The first gathering gets the id
 * 1000000001.
 */
export function fileGathering(game: Game, tile: Tile, [first, ...dropAwardList]: readonly Amount[]): void {
  file(game, tile, String(FIRST_GATHERING + ++game.state(BattleLogs).gatherings), { awards: [first], dropAwardList });
}

/**
 * Fills in the player as attacker and the tile's present owner as target; a tile without an owner
 * gives an empty name and its own camp. `more` can replace all of these, but not `fightId`, which
 * comes after it.
 */
export function file(game: Game, tile: Tile, fightId: string, more: Log): void {
  const logs = game.state(BattleLogs);
  const [player, home] = [playerAsOwner(game), homeOf(game)];
  const log = {
    time: game.now(),
    posX: tile.x,
    posY: tile.y,
    type: tile.type,
    level: tile.level,
    targetName: tile.owner?.name ?? '',
    defendCampId: tile.owner?.camp ?? tile.camp,
    attackerId: player.id,
    attackName: player.name,
    campId: player.camp,
    attackPosX: home.x,
    attackPosY: home.y,
    ...more,
    fightId,
  };
  // With 100 logs kept, the next one pushes out the oldest. Only the new log is sent to the
  // client.
  logs.all = [...logs.all, log].slice(-KEPT);
  game.send(M_MAP_BATTLE_LOG, { logs: [log] });
}

// What an army does at a monster, a resource point, a village and a treasure box.
import { MapType } from '#core/const/MapType';
import { FightType } from '#fight/data/enums';
import { M_MANOR_BOX_AWARD } from '#warmap/tile/messages';
import type { Amount } from '../bag/Bag';
import { addItems, sumUp } from '../bag/items';
import { buffEndOf, endTruce } from '../buff/buffs';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { need } from '../refusal';
import { fightWith, fileFight, fileGathering } from '../report/battleLogs';
import { Rates, rateOf } from '../talent/rates';
import { HOUR } from '../time';
import { beatMonster, needMonsterOpen, passVillage } from '../warmap/conquests';
import type { Tile } from '../warmap/Tile';
import { addToDetails, clearTile, playerAsOwner, tellTiles } from '../warmap/tiles';
import { awardsOf, gatherSpeedOf, guardsOf, TRIBUTE_SECONDS, yieldCurrency } from '../warmap/worth';
import { armiesOf, capacityOf, defendersOfArmy, type MapArmy, type Stay } from './Armies';
import { ArmyRefused } from './ArmyRefused';
import { hold, onArrival } from './marches';

/**
 * Merging these kinds into `DeedKinds` of '../deeds' is what lets `reportDeed` below take them.
 * The strings are types that describe what is counted, and they don't exist at run time.
 */
declare module '../deeds' {
  interface DeedKinds {
    beatMonster: 'monsters of the world map that an army has beaten, of their level';
    gather: 'what armies have gathered, of its item';
    gatherTrip: 'gatherings that have yielded something, of the `MapType`';
    takeVillage: 'villages that were taken, of their level';
    openMapBox: 'treasure boxes of the world map, of their level';
  }
}

const GATHER_BUFF = { id: 2, factor: 1.5 };

/**
 * A stay at a resource point. A village's stay has no `speed`, which is why the details at the end
 * of this module fall back to 0.
 */
interface Gathering extends Stay {
  /** How much the army gathers in an hour. This is fixed when the army arrives. */
  readonly speed: number;
}

/**
 * True also for a tile that another army of the player holds, since `hold` makes the player its
 * owner.
 */
const isFriends = (game: Game, { owner }: Tile) => owner?.camp === playerAsOwner(game).camp;
const speedAt = (game: Game, tile: Tile) =>
  gatherSpeedOf(tile) * (buffEndOf(game, GATHER_BUFF.id) ? GATHER_BUFF.factor : 1);

/** Returns whether the army gets what it wants, by a fight if somebody resists. It loads the loot of a win. */
function overcome(game: Game, army: MapArmy, tile: Tile, type: FightType, loot: () => Amount[] = () => []): boolean {
  // The check at departure isn't enough, as the tile may have come into the hands of the player's
  // camp during the march. The army then goes home with nothing.
  if (isFriends(game, tile)) return false;
  const guards = guardsOf(game, tile);
  // Without guards there is no fight, so `loot` isn't called and no battle is filed.
  if (!guards) return true;
  // At a monster the rate MONSTER_LOSS takes the place of the full 1 that holds at other targets.
  const lostForGood = tile.type === MapType.MONSTER ? rateOf(game, Rates.MONSTER_LOSS) : 1;
  const outcome = fightWith(game, army, guards, lostForGood);
  const awards = outcome.isWin ? loot() : [];
  army.cargo.push(...awards);
  // A tile with an owner is filed as a fight between players, whatever type the caller gave.
  fileFight(game, tile, tile.owner ? FightType.FIGHT_WARFARE_MAP_PVP : type, outcome, { awards });
  return outcome.isWin;
}

const check = (game: Game, tile: Tile) => need(!isFriends(game, tile), ArmyRefused.HELD_BY_FRIEND);
/**
 * Does nothing at a tile without an owner. It comes before `overcome`, so the truce ends even if
 * the attack is lost.
 */
const breakTruce = (game: Game, tile: Tile) => tile.owner && !isFriends(game, tile) && endTruce(game);

function gather(game: Game, army: MapArmy, tile: Tile): void {
  breakTruce(game, tile);
  if (!overcome(game, army, tile, FightType.FIGHT_WARFARE_MAP_PVP)) return;
  const [start, speed] = [game.now(), speedAt(game, tile)];
  // Read after the fight. The load is limited by what the tile has left and by what this army can
  // carry.
  const most = Math.min(tile.left, capacityOf(game, army));
  const onLeave = () => {
    // Half an hour at a speed of 1200 gives 600. Parts of a unit are dropped, and `most` caps the
    // result if the army is called late.
    const count = Math.min(most, Math.floor(((game.now() - start) * speed) / HOUR));
    if (!count) return;
    // The extra awards of the tile come only with a full load. An army that is called earlier
    // brings just the currency.
    const awards = [{ tid: yieldCurrency(tile), count }, ...(count === most ? awardsOf(tile) : [])];
    // `leave` calls this before `goHome`, so the load is in the cargo that `comeHome` hands out.
    army.cargo.push(...awards);
    tile.left -= count;
    fileGathering(game, tile, awards);
    reportDeed(game, 'gather', { count, of: yieldCurrency(tile) });
    reportDeed(game, 'gatherTrip', { of: tile.type });
    if (!tile.left) clearTile(game, tile);
  };
  // The end is rounded up, so that the rounding down in `onLeave` still reaches `most`. With 1000
  // to gather at a speed of 1200, the stay lasts five sixths of an hour.
  const gathering: Gathering = { tile, start, speed, end: start + Math.ceil((most * HOUR) / speed), onLeave };
  hold(game, army, gathering);
}

function takeVillage(game: Game, army: MapArmy, tile: Tile): void {
  breakTruce(game, tile);
  if (!overcome(game, army, tile, FightType.FIGHT_WARFARE_MAP_VILLAGE, () => passVillage(game, tile))) return;
  const start = game.now();
  const paid: Amount[] = [];
  const onLeave = () => {
    if (paid.length) fileGathering(game, tile, sumUp(paid));
    if (!tile.left) clearTile(game, tile);
  };
  // With 3 tributes left the stay lasts three times TRIBUTE_SECONDS, and the last tribute falls
  // due exactly at `end`.
  const stay = { tile, start, end: start + tile.left * TRIBUTE_SECONDS, onLeave };
  const payTribute = () => {
    // The payments set below aren't cancelled when the army leaves. Comparing the stay itself, not
    // just whether there is one, also stops them when the same army has begun another stay.
    if (army.stay !== stay) return;
    tile.left--;
    const bonus = rateOf(game, Rates.TRIBUTE_BONUS);
    // The bonus is read anew at each payment and rounded down: 15 with a bonus of 0.1 pays 16.
    const tribute = awardsOf(tile).map(({ tid, count }) => ({ tid, count: Math.floor(count * (1 + bonus)) }));
    // Kept for the report in `onLeave` only. The tribute goes straight into the bag and never into
    // the cargo, so it mustn't be handed out again.
    paid.push(...tribute);
    // The window of winnings isn't opened, since it would interrupt the player twice a minute.
    addItems(game, tribute);
    tellTiles(game, tile);
  };
  // These are set before `hold`, so that the last tribute is paid before the army leaves in the same second.
  for (let due = 1; due <= tile.left; due++) game.at(start + due * TRIBUTE_SECONDS, payTribute);
  hold(game, army, stay);
  reportDeed(game, 'takeVillage', { of: tile.level });
}

export default function targets(game: Game): void {
  onArrival(game, [MapType.MONSTER], {
    check: (tile) => needMonsterOpen(game, tile),
    arrive(army, tile) {
      // After a lost fight the monster stays on the map and no deed is reported.
      if (!overcome(game, army, tile, FightType.FIGHT_WARFARE_MAP_MONSTER, () => beatMonster(game, tile))) return;
      reportDeed(game, 'beatMonster', { of: tile.level });
      clearTile(game, tile);
    },
  });

  // A box needs no fight and no stay. Its awards are in the bag on arrival, and the army walks
  // home without them.
  onArrival(game, [MapType.TREASURE_BOX], {
    arrive(_army, tile) {
      const awardList = awardsOf(tile);
      addItems(game, awardList);
      game.send(M_MANOR_BOX_AWARD, { level: tile.level, awardList });
      reportDeed(game, 'openMapBox', { of: tile.level });
      clearTile(game, tile);
    },
  });

  onArrival(game, [MapType.FARM, MapType.WOOD, MapType.ORE], {
    check: (tile) => check(game, tile),
    arrive: (army, tile) => gather(game, army, tile),
  });

  onArrival(game, [MapType.VILLAGE], {
    check: (tile) => check(game, tile),
    arrive: (army, tile) => takeVillage(game, army, tile),
  });

  addToDetails(game, (tile) => {
    const army = armiesOf(game).find(({ stay }) => stay?.tile === tile);
    // A tile that none of the player's armies holds shows the speed at which it could be gathered,
    // provided that it yields a currency and has no owner.
    if (!army?.stay) return yieldCurrency(tile) && !tile.owner ? { collectSpeed: speedAt(game, tile) } : undefined;
    // For a village, `tributeTime` below is when the next tribute is due. With 3 left it is `end`
    // less two intervals, which is one interval after the start; each payment lowers `left` and so
    // moves it on by one.
    const { start, end, speed = 0 }: Stay & Partial<Gathering> = army.stay;
    return {
      defendingTeam: [defendersOfArmy(game, army)],
      captureTime: start,
      captureLimitTime: end - start,
      collectSpeed: speed,
      tributeTime: tile.type === MapType.VILLAGE ? end - (tile.left - 1) * TRIBUTE_SECONDS : 0,
    };
  });
}

/*
 * Runs a timed hunt for famous bosses that stand on fixed lairs of the war map. Each tick compares
 * the end time of the running activity with the stored one; a change mails the ranking awards for
 * the bosses that the player has hurt, then raises fresh bosses and puts them on empty tiles.
 * Arriving armies fight a boss and add to the player's damage, while the rivals' damage is one
 * simulated total per boss that the ranking splits among them. The handlers share the Hunt state,
 * whose bosses are made on first use, so a lookup also works before the first hunt.
 */
import { heroOfArea } from '#content/features/famousBoss/bosses';
import { LAIRS, type Lair } from '#content/features/warmap/lairs';
import { areaAt } from '#content/features/warmap/land';
import { rowsOf } from '#content/tables';
import { FightState } from '#core/const/FightState';
import { MapType } from '#core/const/MapType';
import { WarActivityId } from '#core/const/WarActivityId';
import { MoneyId } from '#core/money/MoneyId';
import { FightType } from '#fight/data/enums';
import { ActivtiyState } from '#warmap/activity/WarActivityVo';
import { FamousBossConst as Const } from '#warmap/famousBoss/FamousBossConst';
import * as wire from '#warmap/famousBoss/messages';
import { TEXT_NO_ATTACKS, TEXT_NOT_RUNNING } from '#warmap/famousBoss/texts';
import type { Amount } from '../bag/Bag';
import { charge } from '../bag/items';
import type { Side } from '../battle/Side';
import { fightOut, sideOfRows } from '../battle/sides';
import { type Ranked, rankAmongRivals } from '../chart/ranking';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { HEROES } from '../hero/tables';
import { sendMail } from '../mail/sendMail';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { fileFight } from '../report/battleLogs';
import { onRivalAct } from '../rivals';
import { sum } from '../sum';
import { defendersOf } from '../warmap/details';
import { emptyTile, type Spot } from '../warmap/Tile';
import { addToDetails, addToTiles, homeOf, tellTiles, tileAt } from '../warmap/tiles';
import { beginWarActivity, warPhaseOf } from '../warmapActivity/phases';
import { armiesOf, sideOfArmy } from '../warmapArmy/Armies';
import { ArmyRefused } from '../warmapArmy/ArmyRefused';
import { onArrival } from '../warmapArmy/marches';

const PARAM_TROOPS_BACK = 313;
const [SOUL, BOOK, CHEST] = [140000, 110032, 110052];
const GUARDS = [9002, 9003];
/** A boss's troops, as a multiple of what the player's first army leads: he outlasts the free attacks. */
const STAMINA = 28;
/** Short enough for one army to make all its attacks within a hunt. */
const MARCH_SECONDS = 12;
/**
 * A floor for the troops that renew counts, so even an empty first army meets bosses of at least
 * 28 * 1000 troops per step of area type.
 */
const LEAST_TROOPS = 1000;
/** The shares of a boss that rivals have taken when the player first looks, and that each of their attacks takes. */
const RIVALS = { atFirst: 0.3, anAttack: 0.01 };
/** Each rival has dealt this share of the damage of the rival one place above him. */
const FALL_OFF = 0.6;
/**
 * First place, last place and gold of each band. They ascend because advance takes the first band
 * whose last place reaches the player's. The gold stays a multiple of 50, since awardOf divides it
 * by 50 to count the souls.
 */
const BANDS = [
  [1, 1, 300],
  [2, 3, 200],
  [4, 10, 100],
  [11, 20, 50],
];
const DROPS: Amount[] = [
  { tid: MoneyId.COPPER_COIN, count: 5000 },
  { tid: BOOK, count: 2 },
  { tid: CHEST, count: 1 },
];

const listParameter = (id: number) => rowsOf<{ num: number[] }>('sysParam')[id]?.num ?? [];

declare module '../deeds' {
  interface DeedKinds {
    huntFamousBoss: 'attacks on famous bosses';
  }
}

class Boss {
  readonly area;
  readonly bossId: number;
  hurt = 0;
  usedCount = 0;
  boughtCount = 0;

  constructor(
    readonly lair: Lair,
    readonly level: number,
    readonly totalHp: number,
    public hurtByRivals: number,
  ) {
    this.area = areaAt(lair.x, lair.y)!;
    this.bossId = heroOfArea(this.area);
  }

  /**
   * Worked out on each read, so a change to either damage count shows at once in fights, tiles and
   * lists.
   */
  get leftHp(): number {
    return Math.max(0, this.totalHp - this.hurt - this.hurtByRivals);
  }

  /** The nearer a boss is to the capital, the richer his award. */
  awardOf(gold: number): Amount[] {
    // In an area of type 2, a gold value of 300 becomes 600 coins and 300 / 50 * 2 = 12 souls.
    return [
      { tid: MoneyId.GOLD_COIN, count: gold * this.area.type },
      { tid: SOUL, count: (gold / 50) * this.area.type },
    ];
  }

  get lastAward(): Amount[] {
    return [...this.awardOf(200), { tid: CHEST + this.area.type, count: 1 }];
  }
}

class Hunt {
  /** 0 between two hunts. */
  endTime = 0;
  bosses: Boss[] = [];
}

const hunt = (game: Game) => game.state(Hunt);
/**
 * An empty list means that no bosses were made yet, so the first reader makes them. A beaten boss
 * stays in the list with 0 troops, which keeps his ranking until the next renewal.
 */
const bosses = (game: Game) => (hunt(game).bosses.length ? hunt(game).bosses : renew(game));

const bossAt = (game: Game, { x, y }: Spot) =>
  need(
    bosses(game).find(({ lair }) => lair.x === x && lair.y === y),
    ArmyRefused.TARGET_GONE,
  );

const bossOf = (game: Game, { posX, posY }: wire.C_FAMOUS_BOSS_RANK) => bossAt(game, { x: posX.value, y: posY.value });
const infoOf = ({ lair, usedCount, boughtCount }: Boss) => ({ posX: lair.x, posY: lair.y, usedCount, boughtCount });
const attacksLeft = (boss: Boss) => parameter(Const.PARAM_FREE_ATTACKS) + boss.boughtCount - boss.usedCount;

const rankingOf = (game: Game, { hurt, hurtByRivals }: Boss) =>
  rankAmongRivals(game, {
    own: hurt,
    // The shares are 0.4, 0.24, 0.144 and so on by position in the world's list of rivals. If
    // rivals took 1000, the first three show 400, 240 and 144, and all of them together never
    // exceed the 1000.
    of: (rival) => Math.floor(hurtByRivals * (1 - FALL_OFF) * FALL_OFF ** game.world.rivals.indexOf(rival)),
    size: 20,
  });

const firstArmy = (game: Game) => sideOfArmy(game, armiesOf(game)[0]);

/** New bosses. Their troops grow with the player's, so that he can hurt them from any start. */
function renew(game: Game): Boss[] {
  const level = game.player.mainCityLv.value;
  const troops = Math.max(
    LEAST_TROOPS,
    sum(firstArmy(game).fighters, ({ maxTroops }) => maxTroops),
  );
  hunt(game).bosses = LAIRS.filter(({ type }) => type === MapType.FAMOUS_BOSS).map((lair) => {
    const totalHp = STAMINA * troops * areaAt(lair.x, lair.y)!.type;
    // An end time of 0 makes the last argument 0, so bosses raised between hunts are whole. During
    // a hunt, one with 168000 troops starts with 50400 taken. The end time must therefore be
    // stored before this runs.
    return new Boss(lair, level, totalHp, hunt(game).endTime && Math.round(totalHp * RIVALS.atFirst));
  });
  return hunt(game).bosses;
}

function sideOf(game: Game, { bossId, level, leftHp, totalHp }: Boss): Side {
  const rows = [bossId, ...GUARDS].map((heroId) => ({ heroId, level }));
  // The side is first built plain to measure it, then again with this strength. A first army three
  // times as strong as the plain side gives 3 / 2 = 1.5; a weaker army gives the least value, 0.5.
  const strength = Math.max(1, firstArmy(game).fight / sideOfRows(game, rows).fight) / 2;
  const side = sideOfRows(
    game,
    rows.map((row) => ({ ...row, strength })),
  );
  // Splits a total over three fighters without losing a troop: 10 becomes 4, 3 and 3, while 1
  // becomes 1, 0 and 0. The 3 stands for the boss and his two guards, so it must change together
  // with GUARDS.
  const shareAt = (hp: number, at: number) => Math.floor((hp + 2 - at) / 3);
  const fighters = side.fighters.map((one, at) => ({
    ...one,
    troops: shareAt(leftHp, at),
    maxTroops: shareAt(totalHp, at),
  }));
  return { ...side, fighters: fighters.filter(({ troops }) => troops > 0) };
}

function tellAll(game: Game): void {
  const bossVoArray = bosses(game).map(({ lair, area, leftHp, totalHp, bossId, level, lastAward }) => {
    return { posX: lair.x, posY: lair.y, areaId: area.id, leftHp, totalHp, bossId, level, lastAward };
  });
  game.send(wire.M_FAMOUS_BOSS_LIST, { bossVoArray });
  game.send(wire.M_FAMOUS_BOSS_INFO_LIST, { bossInfoVoArray: bosses(game).map(infoOf) });
}

function reward(game: Game, boss: Boss, deed: string, gifts: Amount[]): void {
  const values = [HEROES[boss.bossId]?.name ?? '', deed];
  sendMail(game, { title: '名将讨伐奖励', text: '主公讨伐{0}，{1}，特此犒赏。', values, gifts });
}

/**
 * Does nothing while the end time is the stored one, so the start and the end of a hunt each pass
 * through once. The ranking mails come first because they read the old bosses, which renew
 * replaces.
 */
function advance(game: Game): void {
  const phase = warPhaseOf(game, WarActivityId.FAMOUS_BOSS);
  const endTime = phase.state === ActivtiyState.START ? phase.endTime : 0;
  if (endTime === hunt(game).endTime) return;
  for (const boss of hunt(game).bosses.filter(({ hurt }) => hurt > 0)) {
    const { ownPlace } = rankingOf(game, boss);
    // Place 5 finds the band that ends at 10, worth 100 gold. A place beyond 20 finds no band and
    // gets no mail.
    const band = BANDS.find(([, last]) => ownPlace <= last);
    if (band) reward(game, boss, `伤害位列第${ownPlace}名`, boss.awardOf(band[2]));
  }
  hunt(game).endTime = endTime;
  const lairs = renew(game).map(({ lair }) => lair);
  // Only a bare tile takes over the lair's fields, so whatever else occupies the place is not
  // overwritten.
  for (const lair of lairs) if (tileAt(game, lair).type === MapType.SPACE) Object.assign(tileAt(game, lair), lair);
  tellTiles(game, ...lairs);
  tellAll(game);
}

function answerRank(game: Game, command: wire.C_FAMOUS_BOSS_RANK): void {
  const boss = bossOf(game, command);
  const { rows, ownPlace } = rankingOf(game, boss);
  const rowOf = ({ place, id, name, camp, vipLevel, headPic, value }: Ranked) => {
    return { rank: place, userId: id, name, campId: camp, vipLv: vipLevel, headId: headPic, hurt: value };
  };
  game.send(wire.M_FAMOUS_BOSS_RANK, { myRankVo: { rank: ownPlace, hurt: boss.hurt }, rankVoArray: rows.map(rowOf) });
}

function answerRankAward(game: Game, command: wire.C_FAMOUS_BOSS_RANK_AWARD): void {
  const boss = bossOf(game, command);
  const rankAwaradList = BANDS.map(([maxRank, minRank, gold]) => ({
    maxRank,
    minRank,
    awardList: boss.awardOf(gold),
  }));
  game.send(wire.M_FAMOUS_BOSS_RANK_AWARD, { lastAward: boss.lastAward, rankAwaradList });
}

function answerBuy(game: Game, command: wire.C_FAMOUS_BOSS_BUY): void {
  const boss = bossOf(game, command);
  need(hunt(game).endTime, TEXT_NOT_RUNNING);
  // The number of earlier purchases picks the price, and running past the end of the list refuses.
  // The count rises only after the charge, so a charge that throws leaves it alone.
  const count = need(listParameter(Const.PARAM_PRICES)[boss.boughtCount], TEXT_NO_ATTACKS);
  charge(game, [{ tid: MoneyId.GOLD_COIN, count }]);
  boss.boughtCount++;
  game.send(wire.M_FAMOUS_BOSS_INFO, { bossInfoVo: infoOf(boss) });
}

export default function famousBoss(game: Game): void {
  game.onTick(() => advance(game));
  game.on(wire.C_FAMOUS_BOSS_LIST, () => tellAll(game));
  game.on(wire.C_FAMOUS_BOSS_RANK, (command) => answerRank(game, command));
  game.on(wire.C_FAMOUS_BOSS_RANK_AWARD, (command) => answerRankAward(game, command));
  game.on(wire.C_FAMOUS_BOSS_BUY, (command) => answerBuy(game, command));

  addToTiles(game, (tile) => {
    if (tile.type !== MapType.FAMOUS_BOSS) return undefined;
    const { bossId, level, leftHp, totalHp } = bossAt(game, tile);
    return { bossId, level, leftHp, totalHp };
  });
  addToDetails(game, (tile) => {
    if (tile.type !== MapType.FAMOUS_BOSS) return undefined;
    const boss = bossAt(game, tile);
    return {
      bossId: boss.bossId,
      level: boss.level,
      defendingTeam: [defendersOf(sideOf(game, boss))],
      randomDropList: DROPS,
    };
  });

  onArrival(game, [MapType.FAMOUS_BOSS], {
    seconds: MARCH_SECONDS,
    check(tile) {
      const boss = bossAt(game, tile);
      // An attack is used up only on arrival, so armies still marching here are held against what
      // is left. With 3 attacks left and 2 armies on the way one more may set out; with 3 on the
      // way none may.
      const onTheirWay = armiesOf(game).filter(
        ({ state, target }) => state === FightState.GO_ATTACK && target?.x === tile.x && target.y === tile.y,
      );
      need(hunt(game).endTime, TEXT_NOT_RUNNING);
      // The caps are listed by area type, starting with type 1. Where no cap is listed, the
      // comparison with undefined is false and the march is refused.
      need(game.player.mainCityLv.value <= listParameter(Const.PARAM_LEVEL_CAPS)[boss.area.type - 1], Refused.NOT_MET);
      need(attacksLeft(boss) > onTheirWay.length, TEXT_NO_ATTACKS);
    },
    arrive(army, tile) {
      const boss = bossAt(game, tile);
      // The hunt can end during the march. Then there is no fight, no attack is used up, and a
      // marching order goes into the cargo.
      if (!hunt(game).endTime) {
        army.cargo.push({ tid: MoneyId.MARCHING_ORDERS, count: 1 });
        return;
      }
      // Troops that fall here come back, so the army keeps those that it had.
      const outcome = fightOut(game, sideOfArmy(game, army), sideOf(game, boss));
      // The coins at index 0 always drop; the books and the chest each drop with a chance of one
      // half.
      const awards = DROPS.filter((_, at) => !at || game.chance.roll(0.5));
      // The damage is what the boss had before the fight less what his side has after it. It has
      // to be added before leftHp is read below to detect the last hit.
      boss.hurt += Math.max(0, boss.leftHp - sum(outcome.defenders.fighters, ({ troops }) => troops));
      boss.usedCount++;
      army.cargo.push(...awards);
      const told = {
        targetName: HEROES[boss.bossId]?.name,
        level: boss.level,
        returnHpPercent: parameter(PARAM_TROOPS_BACK),
      };
      fileFight(game, tile, FightType.FIGHT_WARFARE_MAP_MONSTER, outcome, { ...told, awards });
      reportDeed(game, 'huntFamousBoss');
      if (!boss.leftHp) {
        reward(game, boss, '完成最后一击', boss.lastAward);
        Object.assign(tile, emptyTile(tile));
      }
      tellTiles(game, tile);
      tellAll(game);
    },
  });

  // The rivals leave the last hit to the player.
  onRivalAct(game, 'hunt', 10, () => {
    const home = homeOf(game);
    const boss = hunt(game).endTime ? bosses(game).find(({ area }) => area === areaAt(home.x, home.y)) : undefined;
    if (!boss?.leftHp) return;
    // Of 84000 troops an attack takes 840. With 500 left it takes 499, and with 1 left it takes
    // nothing.
    boss.hurtByRivals += Math.min(boss.leftHp - 1, Math.round(boss.totalHp * RIVALS.anAttack));
    tellTiles(game, boss.lair);
    tellAll(game);
  });

  game.onGm({ module: '战争', desc: '开始名将讨伐', cmd: 'famous hunt', example: 'famous hunt' }, () => {
    // Advancing right away opens the hunt without waiting for the next tick.
    beginWarActivity(game, WarActivityId.FAMOUS_BOSS);
    advance(game);
  });
}

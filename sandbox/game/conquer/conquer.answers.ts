/*
 * Runs a conquest of stages that are ordered by floor, road and place on the road. A fight needs
 * an open stage, a pass left for the day and a line-up that meets the stage's limits. Winning
 * passes the stage with those below it, pays for the new ones and may offer soul weapons. A weapon
 * that the player picks weakens the enemies of its floor in later views and fights. `Conquest`
 * holds this progress, and the handlers below read and change it.
 */
import { rowsOf } from '#content/tables';
import { EmbattleId } from '#core/const/EmbattleId';
import { SystemIconID } from '#core/const/SystemIconID';
import { FightType } from '#fight/data/enums';
import * as wire from '#pve/conquer/messages';
import {
  BOSS_ROAD,
  type ConquerRow,
  type ConquerSoulWeaponVo,
  FULL_AWARD_RATE,
  TOP_OF_ROAD,
} from '#pve/conquer/records';
import { TEXT_CONDITIONS_UNMET, TEXT_LOCKED, TEXT_NO_FIRST_PASSES } from '#pve/conquer/texts';
import type { Start } from '../../Account';
import { sumUp } from '../bag/items';
import type { EnemyRow } from '../battle/sides';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { HEROES } from '../hero/tables';
import { lineUpOf } from '../hero/teams';
import { countPlay } from '../playHub/plays';
import { need, Refused } from '../refusal';
import { fightStage, pay, unitsOf } from '../stage/stages';

declare module '../deeds' {
  interface DeedKinds {
    conquerWin: 'wins in the conquest, of the floor';
  }
}

type Stage = ConquerRow & { readonly id: number; readonly enemies: readonly EnemyRow[] };

/**
 * Table keys are strings, so the ids become numbers, as `stageOf` compares them strictly. Missing
 * rows are dropped.
 */
const STAGES = Object.entries(rowsOf<Stage>('conquer')).flatMap(([id, row]) => (row ? { ...row, id: Number(id) } : []));
const MODE = { team: EmbattleId.CONQUER_DEPLOY_ID, type: FightType.CONQUER_BATTLE };
/**
 * The order matters, because `meets` works out the index from the type of a condition.
 */
const COUNTED = ['belongCamp', 'armType', 'type'] as const;
const FIRST_PASSES = 15;
const CANDIDATES = 3;
/** The share of their strength that each soul weapon takes from the guards of its floor. */
const WEAKENING = 0.08;

const stageOf = (id: number) =>
  need(
    STAGES.find((stage) => stage.id === id),
    Refused.GONE,
  );

/**
 * The player's progress. Stages enter `passed` through `pass`, which also opens the choices; a
 * choice stays open until a weapon is picked.
 */
class Conquest {
  readonly passed = new Set<number>();
  readonly taken: (ConquerSoulWeaponVo & { floor: number })[] = [];
  /** The soul weapons to choose from, by the id of the stage that has brought them. */
  readonly choices = new Map<number, readonly ConquerSoulWeaponVo[]>();
  readonly difficulty: number;
  left = FIRST_PASSES;

  /**
   * A late start has some stages behind it. `pass` fills `choices`, the first weapon of each is
   * then taken for floor 1, and the choices are cleared so that none is offered again. `pass` does
   * not touch `left`, so the day's passes are still complete.
   */
  constructor(start: Start) {
    this.difficulty = start === 'late' ? 6 : 1;
    if (start !== 'late') return;
    for (const id of [114, 124, 131, 142]) this.pass(stageOf(id));
    for (const [weapon] of this.choices.values()) this.taken.push({ ...weapon, floor: 1 });
    this.choices.clear();
  }

  get awardRate(): number {
    // Each difficulty above the first adds 1000. Difficulty 1 thus pays the amounts of the table
    // unchanged, and difficulty 6 has 5000 on top of the full rate.
    return FULL_AWARD_RATE + 1000 * (this.difficulty - 1);
  }

  /** Passes a stage and all below it on its road. Returns those that are new. */
  pass({ floor, road, sort }: Stage): Stage[] {
    const below = STAGES.filter((stage) => stage.floor === floor && stage.road === road && stage.sort <= sort);
    // Worked out before anything is added. A stage that was passed earlier is left out, so it
    // neither pays nor offers its weapons again.
    const fresh = below.filter(({ id }) => !this.passed.has(id));
    for (const { id, soul_weapon_list: weapons = [] } of fresh) {
      this.passed.add(id);
      // Odd floors skip the first weapon of the list, even floors do not. From a list of five,
      // floor 1 offers the second to the fourth and floor 2 the first three.
      if (weapons.length) this.choices.set(id, weapons.slice(floor % 2).slice(0, CANDIDATES));
    }
    return fresh;
  }

  hasBeatenBoss(floor: number): boolean {
    return this.passedOn(floor).some(({ road }) => road === BOSS_ROAD);
  }

  /**
   * Beyond floor 1, the boss of the floor below must be beaten. The boss road then needs a passed
   * stage at the top of some road of the floor; it ignores `prev_id` and stays open after a win.
   * Any other stage can be fought until it is passed, and needs all its predecessors; without
   * predecessors it is open at once.
   */
  isOpen({ id, floor, road, prev_id: before = [] }: Stage): boolean {
    if (floor > 1 && !this.hasBeatenBoss(floor - 1)) return false;
    if (road === BOSS_ROAD) return this.passedOn(floor).some(({ sort }) => sort === TOP_OF_ROAD);
    return !this.passed.has(id) && before.every((other) => this.passed.has(other));
  }

  /** The enemies in the order of their places. The client learns only the order, not the places. */
  enemiesOf({ floor, enemies }: Stage): EnemyRow[] {
    // Weapons of other floors do not count. Two weapons of this floor leave 1 - 0.08 * 2 = 0.84 of
    // the strength.
    const share = 1 - WEAKENING * this.taken.filter((weapon) => weapon.floor === floor).length;
    // Sorts a copy, since `sort` works in place and the rows are shared by all later fights.
    // Places are numbered anew without gaps: 2, 5 and 9 become 1, 2 and 3. An enemy without a
    // strength counts as 1 before the share is applied.
    return [...enemies]
      .sort((a, b) => (a.place ?? 0) - (b.place ?? 0))
      .map((enemy, at) => ({ ...enemy, place: at + 1, strength: (enemy.strength ?? 1) * share }));
  }

  private passedOn(floor: number): Stage[] {
    return STAGES.filter((stage) => stage.floor === floor && this.passed.has(stage.id));
  }
}

export default function conquer(game: Game): void {
  const state = () => game.state(Conquest);
  const tell = () => {
    const { difficulty, passed, left, awardRate } = state();
    game.send(wire.M_CONQUER_INFO, {
      difficultyLvl: difficulty,
      passIdList: [...passed],
      leftFirstPassCount: left,
      awardRate,
    });
  };
  // Lists each floor of the table, with empty lists where there are no weapons. An open choice is
  // filed under the floor of the stage that brought it.
  const tellSoulWeapons = () => {
    const { taken, choices } = state();
    const floorList = [...new Set(STAGES.map(({ floor }) => floor))].map((floor) => ({
      floor,
      soulWeaponList: taken.filter((weapon) => weapon.floor === floor),
      selectSoulWeaponList: [...choices].flatMap(([id, list]) => (stageOf(id).floor === floor ? { id, list } : [])),
    }));
    game.send(wire.M_CONQUER_SOUL_WEAPON_DATA, { floorList });
  };
  // Types go in pairs, one pair for each field of `COUNTED`: 1 and 2 look at `belongCamp`, 3 and 4
  // at `armType`, 5 and 6 at `type`. An odd type asks for at least `count` matching heroes, an
  // even one for at most `count`. Type 4, for example, gives floor(3 / 2) = 1 and so limits
  // `armType`. Empty places in the line-up are not counted.
  const meets = ([type, value, count]: readonly number[]) => {
    const field = COUNTED[Math.floor((type - 1) / 2)];
    const there = lineUpOf(game, MODE.team).filter((hero) => hero && HEROES[hero.id]?.[field] === value).length;
    return type % 2 ? there >= count : there <= count;
  };

  countPlay(game, SystemIconID.CONQUER, () => state().left);
  game.on(wire.C_CONQUER_INFO, tell);
  game.on(wire.C_CONQUER_SOUL_WEAPON_DATA, tellSoulWeapons);
  game.onNewDay(() => {
    state().left = FIRST_PASSES;
    tell();
  });

  game.on(wire.C_CONQUER_VIEW, ({ conquerId }) => {
    // Uses the same weakened enemies as the battle, so the preview agrees with the fight.
    const units = unitsOf(game, state().enemiesOf(stageOf(conquerId)));
    game.send(wire.M_CONQUER_VIEW, { conquerId, heroList: units.map((unit) => ({ ...unit, lvl: unit.heroLv })) });
  });

  game.on(wire.C_CONQUER_BATTLE, ({ conquerId }) => {
    const own = state();
    const stage = stageOf(conquerId);
    need(own.isOpen(stage), TEXT_LOCKED);
    need(own.left > 0, TEXT_NO_FIRST_PASSES);
    need((stage.limit ?? []).every(meets), TEXT_CONDITIONS_UNMET);
    fightStage(game, MODE, own.enemiesOf(stage), () => {
      // Must be read before `pass`, which would make the boss count as beaten already. Other roads
      // need no such test, because `isOpen` refuses their passed stages.
      const isFirst = stage.road !== BOSS_ROAD || !own.hasBeatenBoss(stage.floor);
      const fresh = own.pass(stage);
      // A win costs one pass however many stages it adds. Beating a passed boss again costs none,
      // though the check above still asks for one to be left.
      if (fresh.length) own.left--;
      const owed = [...((isFirst && stage.first_award) || []), ...fresh.flatMap(({ award = [] }) => award)];
      // First awards are scaled too, and fractions are rounded up: 5 at one and a half times the
      // full rate makes 7.5, paid as 8.
      const awards = owed.map(({ tid, num }) => ({ tid, num: Math.ceil((num * own.awardRate) / FULL_AWARD_RATE) }));
      game.send(wire.M_CONQUER_REPORT, { conquerId, awardList: sumUp(pay(game, awards)) });
      tell();
      reportDeed(game, 'conquerWin', { of: stage.floor });
    });
  });

  game.on(wire.C_CONQUER_SELECT_SOUL_WEAPON, ({ id, tid }) => {
    const { choices, taken } = state();
    const weapon = need(
      choices.get(id)?.find((each) => each.tid === tid),
      Refused.GONE,
    );
    // Each stage allows one pick. Once the choice is gone, a second request finds no list and is
    // refused, as is a weapon that was not offered.
    choices.delete(id);
    taken.push({ ...weapon, floor: stageOf(id).floor });
  });

  game.onGm(
    { module: '玩法', desc: '攻克征服的关卡及其下各关', cmd: 'pass conquer 关卡', example: 'pass conquer 114' },
    (id) => {
      // Skips the fight with its checks, costs no pass and pays no awards, but opens the soul
      // weapon choices.
      state().pass(stageOf(id));
      tell();
      tellSoulWeapons();
    },
  );
}

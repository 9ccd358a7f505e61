// The state of one side during a battle.
import { GOD_WEAPON_SKILL, PET_SKILL } from '#content/features/battle/staging';
import { rowsOf } from '#content/tables';
import { FightBelong } from '#fight/data/enums';
import type { FightHeroMsgVo, FightStatisticsSideMsgVo } from '#fight/data/messages';
import { HEROES, qualityOf } from '../hero/tables';
import type { Values } from '../records';
import { sum } from '../sum';
import type { Fighter, Side } from './Side';

export const FULL_RAGE = 100;
const FIRST_RAGE = 50;
export const LANES = 3;
/** The first ids that units, god weapons and pets have in a battle. The defenders' ids are `defence` higher. */
const FIRST_ID = { unit: 1, godWeapon: 50, pet: 60, defence: 100 };

export const BUFFS = rowsOf<{ isDebuff?: number; attack?: number; defence?: number; burn?: number }>('fightBuff');
/**
 * `weakness` is a percentage: 20 leaves a striker 80% of its own attack.
 */
const TIREDNESS = rowsOf<{ weakness: number }>('fightTired');

/** Anybody who can strike: a unit, a god weapon or a pet. */
export class Striker {
  /**
   * Counts the temporary troops that were destroyed too, unlike `lost` of the unit that was
   * struck.
   */
  dealt = 0;
  healed = 0;
  rage = 0;

  constructor(
    readonly id: number,
    readonly army: Army,
    private readonly ownAttack: number,
    readonly skillId: number,
  ) {}

  get attack(): number {
    return this.ownAttack * (1 - (TIREDNESS[this.army.side.tiredId ?? 0]?.weakness ?? 0) / 100);
  }
}

/**
 * The caster is kept because a burning buff uses his attack at the moment it burns and credits him
 * with the damage. `lastRound` is inclusive: the buff goes at the end of that round.
 */
export interface HeldBuff {
  readonly id: number;
  readonly tid: number;
  readonly caster: Striker;
  lastRound: number;
}

export class Unit extends Striker {
  place: number;
  troops: number;
  /** Temporary troops, which are lost before the others. */
  tempTroops = 0;
  /**
   * Adds up over the battle and isn't lowered by healing. Temporary troops don't count.
   */
  lost = 0;
  hasRisen = false;
  buffs: HeldBuff[] = [];

  constructor(
    id: number,
    army: Army,
    readonly fighter: Fighter,
  ) {
    super(id, army, fighter.attack, HEROES[fighter.heroId]?.armType ?? 1);
    this.place = fighter.place;
    this.troops = Math.min(fighter.troops, fighter.maxTroops);
    // A unit without a rage skill starts at 0 and stays there, since `Blows.changeRage` passes it
    // over.
    this.rage = fighter.rageSkillId ? (fighter.rage ?? FIRST_RAGE) : 0;
  }

  /**
   * Tiredness and buffs multiply: 200 attack with 10% weakness and a buff of +20 gives 200 * 0.9 *
   * 1.2 = 216.
   */
  override get attack(): number {
    return super.attack * this.factor('attack');
  }

  get defence(): number {
    return this.fighter.defence * this.factor('defence');
  }

  /**
   * Lanes count from 0: places 1 and 4 are lane 0, places 3 and 6 are lane 2.
   */
  get lane(): number {
    return (this.place - 1) % LANES;
  }

  get isInFront(): boolean {
    return this.place <= LANES;
  }

  get record(): Values<FightHeroMsgVo> {
    const { heroId, level, maxTroops, quality = qualityOf(heroId), star = 0 } = this.fighter;
    const rage = { angerValue: this.rage, maxAngerValue: FULL_RAGE };
    const model = HEROES[heroId]?.armType ?? 1;
    return {
      id: this.id,
      tid: heroId,
      lv: level,
      hp: this.troops,
      maxHp: maxTroops,
      pos: this.place,
      model,
      quality,
      star,
      ...rage,
    };
  }

  /**
   * Percentages of different buffs are added before they are applied: +20 and -10 give 1.1.
   */
  private factor(of: 'attack' | 'defence'): number {
    return 1 + sum(this.buffs, ({ tid }) => BUFFS[tid]?.[of] ?? 0) / 100;
  }
}

export class Army {
  /**
   * Fixed from the start, fallen and waiting units included, so the statistics still cover those
   * that have left the field.
   */
  readonly all: readonly Unit[];
  /** The units on the field. A fallen one stays here until a substitute takes its place. */
  readonly field: Unit[];
  /**
   * `Battle` takes substitutes from the front of this list, so their order here is the order in
   * which they come in.
   */
  readonly waiting: Unit[];
  readonly godWeapon: Striker | null;
  readonly pets: readonly Striker[];
  shield = 0;

  constructor(
    readonly side: Side,
    readonly belongId: FightBelong,
  ) {
    const { fighters, substitutes = [], godWeapon, pets = [] } = side;
    const base = belongId === FightBelong.ATTACK ? 0 : FIRST_ID.defence;
    let id = base + FIRST_ID.unit;
    // Both calls share the counter `id`, so substitutes continue where the fighters end: three
    // attackers get 1 to 3, and the first substitute 4. Fighters without troops are dropped and
    // use up no id. More than 49 units on a side would run into the god weapon's id.
    const units = (list: readonly Fighter[]) =>
      list.filter(({ troops }) => troops > 0).map((fighter) => new Unit(id++, this, fighter));
    this.field = units(fighters);
    this.waiting = units(substitutes);
    this.all = [...this.field, ...this.waiting];
    this.godWeapon = godWeapon
      ? new Striker(base + FIRST_ID.godWeapon, this, godWeapon.attack, godWeapon.skillId ?? GOD_WEAPON_SKILL)
      : null;
    this.pets = pets.map(
      (pet, at) => new Striker(base + FIRST_ID.pet + at, this, pet.attack, pet.skillId ?? PET_SKILL),
    );
  }

  /** The units that still have troops, by their places. */
  get standing(): Unit[] {
    // `filter` makes a new array, so sorting it, here or in a caller, leaves the order of `field`
    // alone.
    return this.field.filter(({ troops }) => troops > 0).sort((a, b) => a.place - b.place);
  }

  get deadCount(): number {
    return this.all.filter(({ troops }) => !troops).length;
  }

  /** The foremost unit of a lane or, if that is empty, of the nearest lane that isn't. */
  frontOf(lane: number): Unit | undefined {
    // Between two lanes equally near, the lower place wins: for lane 1 with only places 3 and 4
    // standing, both are one lane away and place 3 is taken.
    return this.standing.sort((a, b) => Math.abs(a.lane - lane) - Math.abs(b.lane - lane) || a.place - b.place)[0];
  }

  get statistics(): Values<FightStatisticsSideMsgVo> {
    const { all, godWeapon, pets, side } = this;
    const deeds = ({ id, dealt, healed }: Striker) => ({ id, kill: dealt, realKill: dealt, recoveryHp: healed });
    const strikers = [...all, ...pets, ...(godWeapon ? [godWeapon] : [])];
    const damage = sum(strikers, ({ dealt }) => dealt);
    const hpLoss = sum(all, ({ lost }) => lost);
    // Only real troops are summed; temporary ones are left out.
    const totalHp = sum(all, ({ troops }) => troops);
    const maxHp = sum(all, ({ fighter }) => fighter.maxTroops);
    return {
      damage,
      realDamage: damage,
      hpLoss,
      hpLoss1: hpLoss,
      totalHp,
      totalHp1: totalHp,
      maxHp,
      maxHp1: maxHp,
      heroDeadNum: this.deadCount,
      heroTotalNum: all.length,
      recoveryHp: sum(strikers, ({ healed }) => healed),
      heroStatistics: all.map((unit) => {
        return { ...deeds(unit), heroId: unit.fighter.heroId, dead: unit.lost, realDead: unit.lost };
      }),
      petStatistics: pets.map((pet, at) => ({ ...deeds(pet), petId: side.pets?.[at].petId ?? 0 })),
      godWeaponStatistics: godWeapon ? { ...deeds(godWeapon), godWeaponId: side.godWeapon?.tId ?? 0 } : {},
    };
  }
}

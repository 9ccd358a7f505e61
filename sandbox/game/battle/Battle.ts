/*
 * Plays a battle round by round between two armies. A round goes through the places in order,
 * attackers before defenders, then gives each army's pet and god weapon their turn, and last
 * removes the buffs that have run out. This class picks the actor, the skill and the targets,
 * while `Blows` works out the effects and changes the units; both write to the same `log`. Actions
 * go through `turn`, which skips them once a side has nobody standing and brings in substitutes
 * afterwards. `beginRound` has to come first, because it makes the lists that later actions are
 * written to.
 */
import { Buff } from '#content/features/battle/staging';
import { type Element, Role, type RosterHero, rosterHero } from '#content/features/hero/roster';
import { forceOf } from '#content/features/hero/skills';
import { rowsOf } from '#content/tables';
import { FightActionType as Action, FightAttrReason as Reason, FightAttackTextType as Word } from '#fight/data/enums';
import type { SkillActionRow } from '#hero/config/configs';
import type { Chance } from '../Chance';
import { type Army, BUFFS, FULL_RAGE, LANES, type Striker, Unit } from './Army';
import { Blows } from './Blows';
import { RoundLog } from './RoundLog';

const SKILLS = rowsOf<{ showId?: number; level?: number }>('heroSkill');
const ACTIONS = rowsOf<SkillActionRow>('heroSkillAction');

/** The last digit of an attack type. */
const Reaches = { ALL: 2, COLUMN: 3, ROW: 4 };
/**
 * A god weapon starts at 0 and gains 50 a round, so it reaches 100 and strikes in every second
 * round.
 */
const RAGE = { attack: 25, thunder: -20, godWeapon: 50 };
/** How strong a shield is, as a multiple of its caster's attack. */
const SHIELD = 2;
/** How many units a healing skill reaches. */
const HEALED = 3;
/**
 * Wind and thunder leave no buff; `leaveMark` deals with them separately.
 */
const AFTERMATH: Readonly<Partial<Record<Element, number>>> = {
  fire: Buff.BURNING,
  water: Buff.WEAKENED,
  charge: Buff.SUNDERED,
};

/** Decides whose turn it is, and whom he strikes. */
export class Battle {
  readonly log = new RoundLog();
  private readonly blows: Blows;
  private readonly armies: readonly Army[];

  constructor(
    private readonly attackers: Army,
    private readonly defenders: Army,
    chance: Chance,
  ) {
    this.blows = new Blows(this.log, chance);
    this.armies = [attackers, defenders];
  }

  /**
   * Looks at the field only, not at waiting substitutes. That is why `turn` fills the gaps before
   * anything asks again.
   */
  get isOver(): boolean {
    return this.armies.some(({ standing }) => !standing.length);
  }

  playRound(): void {
    this.log.beginRound();
    for (let place = 1; place <= 2 * LANES; place++) {
      for (const army of this.armies) {
        // `standing` is read afresh for each place, so a unit that fell earlier in the round is
        // passed over, and a substitute acts in this round if its place is still to come.
        const unit = army.standing.find((each) => each.place === place);
        if (unit) this.turn(() => this.act(unit));
      }
    }
    for (const army of this.armies) this.letCompanionsAct(army);
    // When the battle is over, buffs are left as they are and no removals are logged.
    if (this.isOver) return;
    for (const unit of this.armies.flatMap(({ standing }) => standing)) {
      this.blows.removeBuffs(unit, ({ lastRound }) => lastRound <= this.log.round);
    }
  }

  private turn(act: () => void): void {
    if (this.isOver) return;
    act();
    for (const army of this.armies) this.fillGaps(army);
  }

  private fillGaps({ field, waiting, belongId }: Army): void {
    field.forEach((fallen, at) => {
      // One substitute is taken for each fallen unit, and nothing is taken from the list for a
      // unit that still has troops. The newcomer gets the fallen one's place, and with it the lane
      // and the turn.
      const next = fallen.troops ? undefined : waiting.shift();
      if (!next) return;
      next.place = fallen.place;
      field[at] = next;
      this.log.add(Action.SUBBED_HERO, { heroId: next.id, belongId, posIndex: next.place });
    });
  }

  private enemiesOf({ army }: Striker): Army {
    return army === this.attackers ? this.defenders : this.attackers;
  }

  private act(unit: Unit): void {
    const { blows, log } = this;
    // Burning comes before the action and can kill, in which case the unit loses its turn.
    blows.burn(unit);
    if (!unit.troops) return;
    if (unit.rage >= FULL_RAGE) {
      this.castRageSkill(unit);
      return;
    }
    // This is the unit that was really struck, so if a helper stepped in, the second hit or the
    // hit back concerns the helper.
    const target = this.attack(unit);
    blows.changeRage(unit, RAGE.attack);
    if (!target?.troops || !unit.troops) return;
    // A double hit rules out a hit back. Both go straight to `attack`, so they bring no rage for
    // attacking and can't set off further ones.
    if (blows.does(unit, 'doubleHit')) {
      log.say(unit, Word.DOUBLE_HIT);
      this.attack(unit, target);
    } else if (blows.does(target, 'hitBack')) {
      log.say(target, Word.HIT_BACK);
      this.attack(target, unit);
    }
  }

  /** Returns the unit that has taken the blow. */
  private attack(unit: Unit, target = this.enemiesOf(unit).frontOf(unit.lane)): Unit | undefined {
    if (!target) return undefined;
    // Only a unit with more troops than the target steps in for it.
    const helper = target.army.standing.find((other) => other.troops > target.troops && this.blows.does(other, 'help'));
    const struck = helper ?? target;
    // The skill names the unit aimed at, even when a helper takes the blow; the nested `HELP`
    // action tells of the change.
    this.cast(unit, unit.skillId, [target], () => {
      if (helper) this.log.add(Action.HELP, { helperId: helper.id, beHelpedId: target.id });
      this.blows.strike(unit, struck, 1, Reason.NORMAL_SKILL);
      if (!struck.troops) this.log.say(unit, Word.KILL);
    });
    return struck;
  }

  private cast({ id }: Striker, skillId: number, targets: readonly Unit[], consequences: () => void): void {
    const targetIdArray = targets.map((target) => target.id);
    this.log.add(Action.SKILL, { attackerId: id, skillId, targetIdArray }, consequences);
  }

  private castRageSkill(unit: Unit): void {
    const { rageSkillId } = unit.fighter;
    const { showId = 0, level = 1 } = SKILLS[rageSkillId] ?? {};
    const owner = rosterHero(showId);
    const force = owner ? forceOf(owner, level) / 100 : 1;
    // Rage is paid before the skill is logged, and whatever the skill then does.
    this.blows.changeRage(unit, -FULL_RAGE, Reason.XP_SKILL);
    if (owner?.reach === 'heal') this.heal(unit, force);
    else if (owner?.reach === 'rally') this.rally(unit, owner);
    else this.strikeWith(unit, rageSkillId, force, Reason.XP_SKILL, owner?.element);
  }

  private heal(unit: Unit, force: number): void {
    const health = ({ troops, fighter }: Unit) => troops / fighter.maxTroops;
    // Ranked by share of full strength, not by number: 300 of 1000 comes before 200 of 400.
    const targets = unit.army.standing.sort((a, b) => health(a) - health(b)).slice(0, HEALED);
    this.cast(unit, unit.fighter.rageSkillId, targets, () => {
      for (const target of targets) {
        this.blows.heal(unit, target, unit.attack * force);
        const isCleansed = this.blows.removeBuffs(target, ({ tid }) => Boolean(BUFFS[tid]?.isDebuff));
        if (isCleansed) this.log.say(target, Word.PURIFICATION);
      }
    });
  }

  private rally(unit: Unit, { role }: RosterHero): void {
    const { standing } = unit.army;
    this.cast(unit, unit.fighter.rageSkillId, standing, () => {
      for (const target of standing) this.blows.addBuff(unit, target, Buff.RALLIED);
      // The attack is read after the buffs are given, so a bonus to attack from the buff would
      // enlarge the shield too.
      if (role === Role.DEFENCE) this.blows.raiseShield(unit.army, unit.attack * SHIELD);
    });
  }

  private strikeWith(striker: Striker, skillId: number, force: number, reason: Reason, element?: Element): void {
    const targets = this.targetsOf(striker, skillId);
    this.cast(striker, skillId, targets, () => {
      for (const target of targets) {
        this.blows.strike(striker, target, force, reason);
        // Units that fell to the blow get no mark.
        if (element && target.troops) this.leaveMark(striker, target, element);
      }
      // Needs at least one target. `turn` sees to that, as it lets nobody act when a side has no
      // unit standing.
      if (reason === Reason.GOD_WEAPON) this.log.say(targets[0], Word.GOD_HURT);
    });
  }

  /** The units that a skill hits. The one that it is aimed at comes first. */
  private targetsOf(striker: Striker, skillId: number): Unit[] {
    const enemies = this.enemiesOf(striker);
    // Companions have no place, so their lane comes from the id: the attackers' pets 60, 61 and 62
    // aim at lanes 0, 1 and 2.
    const first = enemies.frontOf(striker instanceof Unit ? striker.lane : striker.id % LANES);
    if (!first) return [];
    // Only the last digit counts, so 13 would mean a column. Without a row the type is 1, which
    // hits the first target alone.
    const reach = (ACTIONS[SKILLS[skillId]?.showId ?? 0]?.attack_type ?? 1) % 10;
    const isReached = (other: Unit) =>
      reach === Reaches.ALL ||
      (reach === Reaches.COLUMN && other.lane === first.lane) ||
      (reach === Reaches.ROW && other.isInFront === first.isInFront);
    return [first, ...enemies.standing.filter((other) => other !== first && isReached(other))];
  }

  private leaveMark(striker: Striker, target: Unit, element: Element): void {
    const { blows, log } = this;
    const buff = AFTERMATH[element];
    if (buff) blows.addBuff(striker, target, buff);
    if (element === 'wind' && blows.removeBuffs(target, ({ tid }) => !BUFFS[tid]?.isDebuff))
      log.say(target, Word.DISPERSE);
    if (element === 'thunder' && target.rage) {
      // The text shows what is really lost: with 15 rage it says -15, not -20. It must be worked
      // out before `changeRage` lowers the rage.
      log.say(target, Word.ANGER, Math.max(RAGE.thunder, -target.rage));
      blows.changeRage(target, RAGE.thunder);
    }
  }

  /** Pets take turns, round by round; the god weapon strikes when its rage is full. */
  private letCompanionsAct({ pets, godWeapon }: Army): void {
    // With two pets, round 3 gives index 2 % 2 = 0, the first again. Without pets the index is NaN
    // and no pet is found.
    const pet = pets[(this.log.round - 1) % pets.length];
    if (pet) this.turn(() => this.strikeWith(pet, pet.skillId, 1, Reason.NORMAL_HURT));
    if (!godWeapon) return;
    this.turn(() => {
      this.blows.changeRage(godWeapon, RAGE.godWeapon, Reason.ROUND_END);
      if (godWeapon.rage < FULL_RAGE) return;
      this.blows.changeRage(godWeapon, -FULL_RAGE, Reason.GOD_WEAPON);
      this.strikeWith(godWeapon, godWeapon.skillId, 1, Reason.GOD_WEAPON);
    });
  }
}

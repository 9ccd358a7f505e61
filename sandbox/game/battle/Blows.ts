/*
 * Works out blows, healing, rage, buffs and shields, and changes the units and armies accordingly.
 * A blow goes through `strike`: the damage is computed, reduced by the shield, partly passed to a
 * comrade, and taken off the troops by `wound`, after which `afterBlow` lets tricks answer it.
 * Burning, transfer, piercing and rebound call `wound` directly, so they skip defence, shield and
 * further tricks and can't set each other off without end. Actions caused by another are logged in
 * its callback, which nests them inside it.
 */
import {
  FightActionType as Action,
  FightAttrType as Attr,
  FightBelong,
  FightAttrReason as Reason,
  FightAttackTextType as Word,
} from '#fight/data/enums';
import type { Chance } from '../Chance';
import { type Army, BUFFS, FULL_RAGE, type HeldBuff, type Striker, Unit } from './Army';
import type { RoundLog } from './RoundLog';
import type { Trick } from './Side';

/** Chosen so that two equal sides need about four rounds. */
const HARDNESS = 1.5;
const ODDS = { crit: 0.12, miss: 0.06, trick: 0.35 };
/**
 * Factors on damage. `wall` and `block` are the part that remains, while the last four are shares
 * of the damage that got through the shield.
 */
const FACTOR = { crit: 1.5, wall: 0.85, block: 0.6, rebound: 0.3, transfer: 0.4, drain: 0.3, pierce: 0.3 };
const RAGE_OF_A_WOUND = 10;
const BUFF_ROUNDS = 2;

/** What happens to one unit. Every change is written to the log at once. */
export class Blows {
  /**
   * One counter serves both armies, so a buff id is unique within the battle.
   */
  private lastBuffId = 0;

  constructor(
    private readonly log: RoundLog,
    private readonly chance: Chance,
  ) {}

  /** Whether the unit uses this trick now. */
  does(who: Striker, trick: Trick): boolean {
    if (!(who instanceof Unit) || !who.troops) return false;
    // The chance is rolled only for a unit that has the trick, so others use up no roll.
    return Boolean(who.fighter.tricks?.includes(trick)) && this.chance.roll(ODDS.trick);
  }

  /** `force` is 1 for a plain attack, and only that can miss. */
  strike(striker: Striker, target: Unit, force: number, reason: Reason): void {
    const { log, chance } = this;
    if (!target.troops) return;
    if (reason === Reason.NORMAL_SKILL && chance.roll(ODDS.miss)) {
      // Logged with equal old and new troops. `tellTroops` would drop such an entry, and the miss
      // would go unseen.
      log.change({ actorId: striker.id, heroId: target.id, reason: Reason.MISS }, [
        Attr.HP,
        target.troops,
        target.troops,
      ]);
      return;
    }
    const { attack } = striker;
    // Attack 100 against defence 100 with a plain blow and a middle roll gives 1.5 * 100² / 200 =
    // 75. A critical hit makes it 112.5, a wall 95.6 and a block 57.4, which is rounded to 57. The
    // `|| 1` prevents a division by zero when attack and defence are both 0.
    let damage = (HARDNESS * force * (0.95 + chance.next() / 10) * attack ** 2) / (attack + target.defence || 1);
    const isCrit = chance.roll(ODDS.crit);
    if (isCrit) damage *= FACTOR.crit;
    if (target.army.belongId === FightBelong.DEFENCE && target.army.side.wall) damage *= FACTOR.wall;
    if (this.does(target, 'block')) {
      log.say(target, Word.BLOCK);
      damage *= FACTOR.block;
    }
    damage = this.pastShield(striker, target.army, Math.max(1, Math.round(damage)));
    // A blow that the shield absorbs whole ends here: no transfer, no rage for the target and no
    // answering tricks.
    if (!damage) return;
    // Of 57 damage the comrade takes floor(22.8) = 22, and 35 stay with the target.
    damage -= this.transfer(striker, target, damage);
    this.wound(striker, target, damage, isCrit ? Reason.CRIT : reason);
    this.afterBlow(striker, target, damage);
  }

  wound(striker: Striker, target: Unit, amount: number, reason: Reason): void {
    const { troops, tempTroops } = target;
    if (!troops) return;
    // Even the smallest wound costs one troop.
    const damage = Math.max(1, Math.round(amount));
    target.tempTroops = Math.max(0, tempTroops - damage);
    // Only what exceeds the temporary troops reaches the real ones: 50 damage on 200 troops and 30
    // temporary leaves 180 and 0. `lost` then grows by 20 and `dealt` by 50.
    target.troops = Math.max(0, troops - Math.max(0, damage - tempTroops));
    const rises = !target.troops && !target.hasRisen && target.fighter.tricks?.includes('notYield');
    if (rises) {
      // Works once per battle. Setting the troops to 1 before the sums below keeps that last troop
      // out of `lost` and `dealt`.
      target.hasRisen = true;
      target.troops = 1;
    }
    target.lost += troops - target.troops;
    striker.dealt += troops - target.troops + tempTroops - target.tempTroops;
    this.tellTroops(striker, target, reason, troops, tempTroops);
    if (rises) this.log.say(target, Word.NOT_YIELD);
    if (!target.troops) this.removeBuffs(target, () => true);
  }

  /** Half of the healing beyond the full strength stays as temporary troops. */
  heal(healer: Striker, target: Unit, amount: number): void {
    // With 900 of 1000 troops, healing 300 fills up the 1000, and half of the surplus 200 becomes
    // 100 temporary troops, within the cap of 1000 >> 3 = 125. `healed` grows by 100 only. Troops
    // aren't checked here, so callers must pass units that still stand.
    const { troops, tempTroops, fighter } = target;
    const wanted = troops + Math.round(amount);
    target.troops = Math.min(fighter.maxTroops, wanted);
    target.tempTroops = Math.min(fighter.maxTroops >> 3, tempTroops + ((wanted - target.troops) >> 1));
    healer.healed += target.troops - troops;
    this.tellTroops(healer, target, Reason.ADD_HP, troops, tempTroops);
  }

  changeRage(who: Striker, by: number, reason = by > 0 ? Reason.ADD_ANGER : Reason.REDUCE_ANGER): void {
    // Fallen units and those without a rage skill are left out; pets and god weapons have no such
    // condition.
    if (who instanceof Unit && !(who.troops && who.fighter.rageSkillId)) return;
    const { id, rage } = who;
    who.rage = Math.max(0, Math.min(FULL_RAGE, rage + by));
    // At the limits nothing may change, and then nothing is logged.
    if (who.rage !== rage) this.log.change({ actorId: id, heroId: id, reason }, [Attr.ANGER, rage, who.rage]);
  }

  /** A buff that the unit has already lasts longer. */
  addBuff(caster: Striker, target: Unit, tid: number): void {
    if (!target.troops) return;
    // A buff given in round 1 lasts until the end of round 3.
    const lastRound = this.log.round + BUFF_ROUNDS;
    const held = target.buffs.find((buff) => buff.tid === tid);
    // A renewed buff keeps its id and its first caster, who goes on getting the credit for
    // burning.
    const buff = held ?? { id: ++this.lastBuffId, tid, caster, lastRound };
    if (held) held.lastRound = lastRound;
    else target.buffs.push(buff);
    const payload = { heroId: target.id, buffId: buff.id, buffTId: tid, gRemoveRoundId: lastRound };
    this.log.add(held ? Action.BUFF_UPDATE : Action.BUFF_ADD, payload);
  }

  /** Returns whether any buff was removed. */
  removeBuffs(target: Unit, goes: (buff: HeldBuff) => boolean): boolean {
    const gone = target.buffs.filter(goes);
    // Puts a new array in place instead of changing the old one, so the loop in `burn` can finish
    // even if the unit falls and loses its buffs.
    target.buffs = target.buffs.filter((buff) => !gone.includes(buff));
    for (const { id, tid } of gone) this.log.add(Action.BUFF_REMOVE, { heroId: target.id, buffId: id, buffTId: tid });
    return gone.length > 0;
  }

  burn(unit: Unit): void {
    for (const { id, tid, caster } of unit.buffs) {
      const share = BUFFS[tid]?.burn;
      // An earlier buff in this loop may have killed the unit already.
      if (!share || !unit.troops) continue;
      this.log.add(Action.BUFF_TRIGGER, { heroId: unit.id, buffId: id }, () => {
        this.wound(caster, unit, (caster.attack * share) / 100, Reason.POISON);
      });
    }
  }

  raiseShield(army: Army, hp: number): void {
    // Shields don't add up: 600 on top of a remaining 400 makes 600, and a weaker one changes
    // nothing.
    army.shield = Math.max(army.shield, Math.round(hp));
    this.log.add(Action.SHIELD_ADD, { belongId: army.belongId, hp: army.shield });
  }

  /** Returns the damage that the shield lets through. */
  private pastShield(striker: Striker, army: Army, damage: number): number {
    const { shield: oldHp, belongId } = army;
    if (!oldHp) return damage;
    army.shield = Math.max(0, oldHp - damage);
    this.log.add(Action.SHIELD_ATTACK, { attackerId: striker.id, belongId, oldHp, curHp: army.shield });
    if (!army.shield) this.log.add(Action.SHIELD_REMOVE, { belongId });
    // A shield of 50 lets 30 of 80 damage through.
    return Math.max(0, damage - oldHp);
  }

  /** Returns the damage that a comrade takes instead. */
  private transfer(striker: Striker, target: Unit, damage: number): number {
    // The comrade is the standing one with the lowest place. A unit that stands alone makes no
    // roll.
    const comrade = target.army.standing.find((unit) => unit !== target);
    if (!comrade || !this.does(target, 'transfer')) return 0;
    const share = Math.floor(damage * FACTOR.transfer);
    this.log.say(target, Word.TRANSFER);
    this.log.add(Action.TRANSFER, { heroId: target.id }, () => this.wound(striker, comrade, share, Reason.TRANSFER));
    return share;
  }

  private afterBlow(striker: Striker, target: Unit, damage: number): void {
    const { log } = this;
    if (target.troops && this.does(striker, 'pierce')) {
      log.say(striker, Word.PENETRATE);
      this.wound(striker, target, damage * FACTOR.pierce, Reason.DAMAGE_APPEND);
    }
    // Comes after piercing, so a target killed by that gains no rage.
    this.changeRage(target, RAGE_OF_A_WOUND);
    // Pets and god weapons neither drain nor suffer a rebound.
    if (!(striker instanceof Unit)) return;
    if (this.does(striker, 'drain')) {
      log.say(striker, Word.SUCK_HURT);
      this.heal(striker, striker, damage * FACTOR.drain);
    }
    // A skill with many targets calls this for each of them, so an earlier rebound may have felled
    // the striker.
    if (striker.troops && this.does(target, 'rebound')) {
      log.say(target, Word.REBOUND);
      log.add(Action.REBOUND, { heroId: target.id }, () => {
        this.wound(target, striker, damage * FACTOR.rebound, Reason.REBOUND);
      });
    }
  }

  private tellTroops(actor: Striker, target: Unit, reason: Reason, troops: number, tempTroops: number): void {
    const changes = [
      [Attr.HP_TEMP, tempTroops, target.tempTroops],
      [Attr.HP, troops, target.troops],
    ] as const;
    // Only values that changed are logged: a wound taken wholly by temporary troops shows no
    // change of `HP`.
    const real = changes.filter(([, before, after]) => before !== after);
    if (real.length) this.log.change({ actorId: actor.id, heroId: target.id, reason }, ...real);
  }
}

import { Pool } from '#core/pool/Pool';
import { single } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import type { BaseFightActionVo } from '../data/actionVos';
import { FightActionState } from '../data/enums';
import { FightManager } from '../data/FightManager';
import type { FightUnit } from '../data/FightUnit';
import type { FightVo } from '../data/FightVo';
import { FightTimeOut } from '../time/FightClock';

/** A waiting action checks after this many milliseconds whether it can go on. */
const LOOK_AGAIN = 30;

class Running {
  /** The actions that are playing, in the order of their start. */
  readonly actions = new Set<BaseFightAction>();
  /** Actions that the next skill has to wait for. */
  readonly holders = new Set<BaseFightAction>();
}

type ActionClass<Action> = new () => Action;
const pools = new Map<unknown, Pool<BaseFightAction>>();

function poolOf<Action extends BaseFightAction>(Class: ActionClass<Action>): Pool<Action> {
  if (!pools.has(Class)) pools.set(Class, new Pool(() => new Class()));
  return pools.get(Class) as Pool<Action>;
}

/**
 * Plays one record of a fight. First it calls back, which lets the next record start. It may go on playing for a long
 * time after that, so several actions run at once. When it is done, it returns to the pool of its class.
 */
export class BaseFightAction<Vo extends BaseFightActionVo = BaseFightActionVo> extends EventDispatcher {
  /** Sent when the action has ended or was aborted. The event's data is the action's record. */
  static readonly FIGHT_ACTION_END = 'FIGHT_ACTION_END';
  /** Sent on the bus when a skill's blow has landed. */
  static readonly SKILL_ACTION_ATTACK_END = 'SKILL_ACTION_ATTACK_END';

  protected gVo: Vo | null = null;
  /** Kept longer than the record, since an action may still change the fight's state while it is reset. */
  protected gFightVo: FightVo | null = null;
  private gEndCB: (() => void) | null = null;
  private gEndCBThisObj: unknown = null;
  private readonly gTimer: number[] = [];
  private isReset = true;
  private plays = 0;

  static get CACHE_POOL(): Pool<BaseFightAction> {
    return poolOf(this);
  }

  static createAction<Action extends BaseFightAction>(this: ActionClass<Action>): Action {
    return poolOf(this).take();
  }

  static get underWay(): ReadonlySet<BaseFightAction> {
    return single(Running).actions;
  }

  get vo(): Vo | null {
    return this.gVo;
  }

  get isWaitingState(): boolean {
    return this.gFightVo?.fightActionState === FightActionState.WAIT;
  }

  get isExecuteState(): boolean {
    return this.gFightVo?.fightActionState === FightActionState.EXECUTE;
  }

  get isSkillActionType(): boolean {
    return this.gVo?.isSkillActionType ?? false;
  }

  play(vo: Vo, endCB: () => void, owner?: unknown): void {
    this.gVo = vo;
    this.gEndCB = endCB;
    this.gEndCBThisObj = owner;
    this.initData(vo);
  }

  /**
   * The callback runs before the reset, since it may start a record that needs the units as this action has left them.
   */
  playEnd(): void {
    const end = this.guarded(() => this.resetAction());
    this.callBack();
    end();
  }

  /** Aborts the action without calling back. */
  resetAction(): void {
    this.reset();
    this.recycleAction();
  }

  setTimeout<A extends unknown[]>(callback: (...args: A) => void, owner: unknown, delay: number, ...args: A): void {
    if (!this.isReset) this.gTimer.push(FightTimeOut.setTimeout(callback, owner, delay, ...args));
  }

  after(delay: number, then: () => void): void {
    this.setTimeout(then, this, delay);
  }

  protected initData(vo: Vo): void {
    this.gFightVo = vo.fightVo;
    this.isReset = false;
    single(Running).actions.add(this);
  }

  protected execute(_value?: number): void {}

  protected callBack(): void {
    const { gEndCB, gEndCBThisObj } = this;
    this.gEndCB = null;
    this.gEndCBThisObj = null;
    gEndCB?.call(gEndCBThisObj);
  }

  protected playNextFightAction(): void {
    this.callBack();
  }

  protected setActionState(state: FightActionState): void {
    if (this.gFightVo) this.gFightVo.fightActionState = state;
  }

  /** Makes the next skill wait, so that it doesn't cover what this action shows. Other records go on. */
  protected holdSkills(duration: number): void {
    single(Running).holders.add(this);
    this.setActionState(FightActionState.WAIT);
    this.after(duration, () => this.stopHolding());
  }

  protected whenFree(then: () => void): void {
    if (this.isWaitingState) this.after(LOOK_AGAIN, () => this.whenFree(then));
    else then();
  }

  /**
   * Wraps a callback that can't be cancelled. It does nothing if this object, which is pooled, is playing another
   * record by then.
   */
  protected guarded(then: () => void): () => void {
    const { plays } = this;
    return () => {
      if (plays === this.plays && !this.isReset) then();
    };
  }

  protected unitOf(id: number): FightUnit | null {
    return FightManager.getInstance().livethingDic.get(id) ?? null;
  }

  protected reset(): void {
    this.isReset = true;
    this.plays++;
    single(Running).actions.delete(this);
    this.stopHolding();
    this.dispatchEventWith(BaseFightAction.FIGHT_ACTION_END, false, this.gVo);
    this.gVo = null;
    this.gEndCB = null;
    this.gEndCBThisObj = null;
    for (const timer of this.gTimer.splice(0)) FightTimeOut.clearTimeout(timer);
  }

  protected recycleAction(): void {
    poolOf(this.constructor as ActionClass<BaseFightAction>).giveBack(this);
  }

  private stopHolding(): void {
    const { holders } = single(Running);
    if (holders.delete(this) && !holders.size) this.setActionState(FightActionState.EXECUTE);
  }
}

import { ModelAction } from '#core/model/ModelAction';
import type { ModelDir } from '#core/model/ModelDir';
import type { Point } from '#engine/display/DisplayObject';
import { stopTweens, tween } from '#engine/time/tween';
import type { ZhengbaFormationVo } from '../../data/configs';
import { ZhengbaBattlePosVo } from '../../data/ZhengbaBattlePosVo';
import { mapLayers } from '../../map/mapLayers';
import { ZhengbaCityBattleFormationAlpha, ZhengbaCityBattleFormationMoveTo } from './drivers';
import { ZhengbaCityBattleArmyHeadItem } from './ZhengbaCityBattleArmyHeadItem';
import { ZhengbaCityBattleTroopUnit } from './ZhengbaCityBattleTroopUnit';

/** Milliseconds for one blow, which is about the length of the attack's animation. */
const BLOW_TIME = 950;

interface FormationListener {
  /** Called with `ATTACK` after each blow. The attacker's unit also calls it with `IDLE` when the fight is over. */
  onPlayFinish(unit: ZhengbaCityBattleTroopFormationUnit, action: ModelAction): void;
  /** Called when a soldier's blow has reached the frame in which it hits. */
  playEffect?(soldier: ZhengbaCityBattleTroopUnit, isDefender: boolean): void;
}

/** One side of a fight: its soldiers, and the name and bar over them. */
export class ZhengbaCityBattleTroopFormationUnit {
  readonly head = new ZhengbaCityBattleArmyHeadItem();
  battlePos = new ZhengbaBattlePosVo();
  /** The soldiers in the order of the formation. The last ones fall first. */
  private soldiers: ZhengbaCityBattleTroopUnit[] = [];
  private standing = 0;
  private attackTime = 0;
  private troopsAtEnd = 0;
  private awaitsReply = true;
  private readonly mover = new ZhengbaCityBattleFormationMoveTo(this, () => this.beginExchange());
  private readonly fader = new ZhengbaCityBattleFormationAlpha(this);

  constructor(
    readonly isAtker: boolean,
    private readonly listener: FormationListener,
  ) {}

  setFormaion(formation: readonly ZhengbaFormationVo[]): void {
    this.clear();
    this.soldiers = formation.map(({ x, y, modelId }) => {
      const soldier = Object.assign(ZhengbaCityBattleTroopUnit.pop(modelId), { offsetX: x, offsetY: y });
      soldier.setModelKeyCB(() => this.listener.playEffect?.(soldier, !this.isAtker));
      return soldier;
    });
    const { sceneTroopLayer, sceneTroopUILayer } = mapLayers();
    for (const soldier of [...this.soldiers].sort((a, b) => a.offsetY - b.offsetY)) sceneTroopLayer.addChild(soldier);
    sceneTroopUILayer.addChild(this.head);
    this.standing = formation.length;
  }

  refreshHeroModel(modelId: number): void {
    this.soldiers.find(({ isAnchor }) => isAnchor)?.refreshModel(modelId);
  }

  setModelDir(dir: ModelDir): void {
    for (const soldier of this.soldiers) soldier.setModelDir(dir);
  }

  playAction(action: ModelAction): void {
    for (const soldier of this.soldiers) soldier.playAction(action);
  }

  setPos(x: number, y: number): void {
    for (const soldier of this.soldiers) soldier.position.set(x + soldier.offsetX, y + soldier.offsetY);
    this.head.position.set(x, y);
  }

  setAlpha(alpha: number): void {
    for (const soldier of this.soldiers) soldier.alpha = alpha;
  }

  show(fadeTime = 0, troopShare = 1): void {
    this.refreshFormationTroop(troopShare);
    this.fader.play(1, 0, fadeTime);
    this.showHeadAction(fadeTime);
  }

  /** Makes the soldiers invisible. They go on fighting, like defenders behind a wall. */
  hide(): void {
    this.standing = this.soldiers.length;
    for (const soldier of this.soldiers) soldier.visible = false;
  }

  showHeadAction(time: number): void {
    this.head.visible = true;
    this.head.alpha = 0;
    tween(this.head).to({ alpha: 1 }, time);
  }

  refreshFormationTroop(share: number): void {
    this.standing = Math.ceil(share * this.soldiers.length);
    for (const [at, soldier] of this.soldiers.entries()) soldier.visible = at < this.standing;
  }

  /** Sets the length of the fight. During that time, the bar of troops runs down to `troopsAtEnd`. */
  setAttackTime(time: number, troopsAtEnd: number): void {
    this.attackTime = time;
    this.troopsAtEnd = troopsAtEnd;
  }

  /**
   * Walks to the place of the fight and begins it. With `awaitsReply`, there is a pause between blows, in which the
   * other side strikes.
   */
  moveTo(time: number, awaitsReply: boolean): void {
    const { from, to } = this.battlePos;
    this.awaitsReply = awaitsReply;
    this.mover.setParam(to.x, to.y, from.x, from.y, time).play();
  }

  /** Begins the fight after `time` without walking. */
  standBy(time: number): void {
    tween(this).wait(time).call(this.beginExchange, this);
  }

  doAttack(): void {
    this.playAction(ModelAction.ATTACK);
    tween(this).wait(BLOW_TIME).call(this.endBlow, this);
  }

  getAliveTroopsPosList(): Point[] {
    return this.soldiers.slice(0, this.standing).map(({ x, y }) => ({ x, y }));
  }

  stopAnim(): void {
    for (const target of [this, this.head]) stopTweens(target);
    this.mover.stopAnim();
    this.fader.play(1, 1, 0);
    this.playAction(ModelAction.IDLE);
  }

  clear(): void {
    for (const soldier of this.soldiers.splice(0)) ZhengbaCityBattleTroopUnit.push(soldier);
    this.stopAnim();
    this.head.removeFromParent();
  }

  private beginExchange(): void {
    tween(this.head).to({ troops: this.troopsAtEnd }, this.attackTime);
    if (this.isAtker)
      tween(this)
        .wait(this.attackTime)
        .call(() => this.listener.onPlayFinish(this, ModelAction.IDLE));
    if (this.isAtker || !this.awaitsReply) this.doAttack();
  }

  private endBlow(): void {
    if (!this.awaitsReply) return;
    this.playAction(ModelAction.IDLE);
    if (this.isAtker) tween(this).wait(BLOW_TIME).call(this.doAttack, this);
    this.listener.onPlayFinish(this, ModelAction.ATTACK);
  }
}

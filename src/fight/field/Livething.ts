import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { Container } from '#engine/display/Container';
import type { Point } from '#engine/display/DisplayObject';
import { heroRows } from '#hero/config/heroRows';
import type { FightBuffConfigVo } from '../data/configs';
import { FightConst } from '../data/FightConst';
import type { FightUnit } from '../data/FightUnit';
import { LivethingVo } from '../data/LivethingVo';
import { Body } from '../model/ModelConst';
import type { FigureAction } from '../model/ModelFrameConfigVo';
import { ModelManager } from '../model/ModelManager';
import { FightClock, FightTimeOut } from '../time/FightClock';
import { FightEffect } from '../time/FightEffect';
import { HeldEffects } from './HeldEffects';
import { LivethingFilterCtrl } from './LivethingFilterCtrl';
import { LivethingInfoItem } from './LivethingInfoItem';
import { Trooper } from './Trooper';

enum PoseState {
  STAND,
  RUN,
  ATTACK,
}

/** A walk may end this many milliseconds early. */
const NEAR_ENOUGH = 10;
/** A squad that steps back by fewer pixels keeps facing the enemy. */
const TURN_FROM = 40;
const FIELD_SCALE = 1.1;
const HERO_SHADOW = 1.7;
const HORSE_SHADOW = 1.3;

interface Walk {
  readonly to: Point;
  /** Pixels per millisecond. */
  readonly stepX: number;
  readonly stepY: number;
  /** The time of arrival on the fight's clock. */
  readonly arrival: number;
  readonly onArrival?: () => void;
}

/** One hero with his squad. The number of soldiers who still stand shows how many troops he has left. */
export class Livething extends Container implements FightUnit {
  /** Sent when the last soldier has fallen. The unit stays in use until it is reset, but is invisible. */
  static readonly DEAD = 'DEAD';
  static readonly CACHE_POOL = new Pool(() => new Livething());

  vo: LivethingVo | null = null;
  poseState = PoseState.STAND;
  /** The soldiers who still stand. The first one falls next. */
  readonly modelListByHP: Trooper[] = [];

  private readonly gDownEffectLayer = this.addChild(new Container());
  private readonly gBodyLayer = this.addChild(new Container());
  private readonly gUpEffectLayer = this.addChild(new Container());
  private readonly gItemLayer = this.addChild(new Container());
  readonly gFilterCtrl = new LivethingFilterCtrl([this.gBodyLayer]);
  /** The soldiers who have fallen. The last one stands up first when the unit is healed. */
  private readonly fallen: Trooper[] = [];
  private gHero: Trooper | null = null;
  /** All figures of the squad, including the hero. */
  private troopers: Trooper[] = [];
  private gLivethingInfoItem: LivethingInfoItem | null = null;
  private readonly gBuffEffectDic = new HeldEffects();
  private readonly gFlyTextActionArray: number[] = [];
  private walk: Walk | null = null;
  /** The timers of the running attacks. Only the last attack is shown. */
  private attacks: number[] = [];
  private deathTimer = 0;
  private isOnField = false;
  private isTurned = false;

  static getLivething(): Livething {
    return Livething.CACHE_POOL.take();
  }

  get posIndex(): number {
    return this.vo?.posIndex ?? 0;
  }

  get flyTextActionCount(): number {
    return this.gFlyTextActionArray.length;
  }

  override childSizeChanged(): void {}

  create(vo: LivethingVo, showsInfo = true): void {
    this.vo = vo;
    this.poseState = PoseState.STAND;
    this.touchChildren = false;
    if (showsInfo) {
      this.gLivethingInfoItem ??= new LivethingInfoItem();
      this.gItemLayer.addChild(this.gLivethingInfoItem).setData(vo);
    }
    this.setInfoItemVisible(true);
    this.gItemLayer.visible = false;
    this.createBody(vo);
    this.createHero(vo);
    this.face(false);
    this.updateHpBody(true);
    vo.addEventListener(LivethingVo.HP_CHANGE, this.onHpChange, this);
  }

  /** Puts the unit on the battlefield. From then on its size and its ranks follow the field's perspective. */
  standAt({ x, y }: Point): void {
    this.isOnField = true;
    this.face(this.isTurned);
    this.moveNow(x, y);
  }

  step(): void {
    this.updatePosition();
    this.gFilterCtrl.update();
  }

  /** Walks to the point. At speed 0 the unit marches on the spot. */
  moveTo(point: Point, speed: number, onArrival?: () => void): void {
    if (speed > 0) {
      this.moveToByTime(point, (Math.hypot(point.x - this.x, point.y - this.y) / speed) * 1000, onArrival);
      return;
    }
    this.walk = null;
    this.takePose(PoseState.RUN);
  }

  moveToByTime({ x, y }: Point, duration: number, onArrival?: () => void): void {
    if (!this.vo) return;
    const time = Math.max(1, Math.ceil(duration));
    const [dx, dy] = [x - this.x, y - this.y];
    const arrival = FightClock.getInstance().ran + time;
    this.walk = { to: { x, y }, stepX: dx / time, stepY: dy / time, arrival, onArrival };
    this.face(dx * (this.vo.isAttacker ? 1 : -1) < -TURN_FROM);
    this.takePose(PoseState.RUN);
  }

  playStand(): void {
    this.takePose(PoseState.STAND);
  }

  playAttack(onEnd?: () => void, isSkill = false): void {
    if (!this.vo) return;
    this.poseState = PoseState.ATTACK;
    this.face(false);
    const duration = (isSkill && this.doAction('skill')) || this.doAction('attack');
    const timer = FightTimeOut.setTimeout(
      () => {
        this.attacks = this.attacks.filter((other) => other !== timer);
        const isShown = !this.attacks.length && this.poseState === PoseState.ATTACK;
        if (isShown) this.takePose(this.walk ? PoseState.RUN : PoseState.STAND);
        onEnd?.();
      },
      this,
      duration,
    );
    this.attacks.push(timer);
  }

  /** Makes all standing figures play the action, and returns the longest duration. */
  doAction(action: FigureAction, loop = false): number {
    let duration = 0;
    for (const soldier of this.modelListByHP) duration = Math.max(duration, soldier.act(action, loop));
    if (this.gHero && this.modelListByHP.length) duration = Math.max(duration, this.gHero.act(action, loop));
    return duration;
  }

  flash(colour: number, duration: number): void {
    if (this.vo) this.gFilterCtrl.addColorTransform('flash', colour, duration);
  }

  setInfoItemVisible(visible: boolean): void {
    if (this.gLivethingInfoItem) this.gLivethingInfoItem.visible = visible;
  }

  addFlyTextAction(actionId: number): void {
    this.gFlyTextActionArray.push(actionId);
  }

  removeFlyTextAction(actionId: number): void {
    const at = this.gFlyTextActionArray.indexOf(actionId);
    if (at >= 0) this.gFlyTextActionArray.splice(at, 1);
  }

  addBuff(buffId: number, config: FightBuffConfigVo): void {
    if (!this.vo) return;
    this.gLivethingInfoItem?.buffRow?.addBuff(buffId, config);
    if (!config.effectId || this.gBuffEffectDic.has(buffId)) return;
    this.gBuffEffectDic.show(buffId, FightEffect.createFightEffect(config.effectId), 0, 0, this.gUpEffectLayer);
  }

  updateBuff(buffId: number, config: FightBuffConfigVo): void {
    this.gLivethingInfoItem?.buffRow?.updateBuff(buffId, config);
  }

  removeBuff(buffId: number, config: FightBuffConfigVo): void {
    this.gLivethingInfoItem?.buffRow?.removeBuff(buffId, config);
    this.gBuffEffectDic.remove(buffId);
  }

  /** Arranges the figures by the field's perspective, for a unit at this point of the scene. */
  updateBodyPos(scenePos: Point): void {
    const { x, y } = FightConst.scenePosToFightPos(scenePos.x, scenePos.y);
    const flatX = FightConst.posXTriangleToRect(x, y);
    for (const trooper of this.troopers) {
      const [across, down] = trooper.offset;
      trooper.place((FightConst.posXRectToTriangle(flatX + across, y + down) - x) / this.scaleX, down);
    }
  }

  reset(): void {
    if (!this.vo) return;
    this.vo.removeEventListener(LivethingVo.HP_CHANGE, this.onHpChange, this);
    this.vo = null;
    this.walk = null;
    this.isOnField = false;
    for (const timer of [...this.attacks.splice(0), this.deathTimer]) FightTimeOut.clearTimeout(timer);
    this.gBuffEffectDic.clear();
    this.gFlyTextActionArray.length = 0;
    this.gFilterCtrl.reset();
    for (const trooper of this.troopers.splice(0)) trooper.dismiss();
    this.modelListByHP.length = 0;
    this.fallen.length = 0;
    this.gHero = null;
    this.gLivethingInfoItem?.reset();
    this.gLivethingInfoItem?.removeFromParent();
    resetLooks(this);
    Livething.CACHE_POOL.giveBack(this);
  }

  private createBody({ body, isAttacker }: LivethingVo): void {
    for (const offset of ModelManager.getInstance().getBattleLayout(body, isAttacker)) {
      const soldier = Trooper.enlist(body, isAttacker, offset);
      this.takeOn(soldier, this.troopers.length, body === Body.HORSE ? HORSE_SHADOW : 1);
      this.fallen.push(soldier);
    }
  }

  private createHero({ tid, body, isAttacker }: LivethingVo): void {
    const modelId = heroRows.table.get(tid)?.heroModelId;
    if (!modelId) return;
    const models = ModelManager.getInstance();
    this.gHero = Trooper.enlist(modelId, true, models.getHeroLayout(body, isAttacker));
    this.takeOn(this.gHero, models.getHeroLayoutIndex(body, isAttacker), HERO_SHADOW);
  }

  private takeOn(trooper: Trooper, depth: number, shadowScale: number): void {
    this.troopers.push(trooper);
    this.gBodyLayer.addChildAt(trooper, depth);
    this.gDownEffectLayer.addChild(trooper.shadow).scale.set(shadowScale);
  }

  private onHpChange(): void {
    this.updateHpBody(false);
  }

  private updateHpBody(instant: boolean): void {
    const { vo, modelListByHP: standing, fallen, gHero } = this;
    if (!vo) return;
    const count = vo.maxHp > 0 ? Math.ceil((vo.hp * (standing.length + fallen.length)) / vo.maxHp) : 0;
    const before = standing.length;
    if (count === before) return;
    const loop = this.poseState === PoseState.RUN ? 'run' : 'stand';
    let falling = 0;
    while (standing.length < count) {
      const soldier = fallen.pop() as Trooper;
      standing.unshift(soldier);
      soldier.rise(instant);
      soldier.act(loop, true);
    }
    while (standing.length > count) {
      const soldier = standing.shift() as Trooper;
      fallen.push(soldier);
      falling = soldier.fall();
    }
    this.gItemLayer.visible = this.gUpEffectLayer.visible = count > 0;
    if (!count) {
      gHero?.fall();
      this.deathTimer = FightTimeOut.setTimeout(this.doDeadEnd, this, falling);
    } else if (!before) {
      FightTimeOut.clearTimeout(this.deathTimer);
      gHero?.rise(instant);
      gHero?.act(loop, true);
    }
  }

  private doDeadEnd(): void {
    this.dispatchEventWith(Livething.DEAD);
  }

  private takePose(pose: PoseState.STAND | PoseState.RUN): void {
    if (pose === this.poseState) return;
    this.poseState = pose;
    this.doAction(pose === PoseState.RUN ? 'run' : 'stand', true);
  }

  /** Turns the unit round, or back. The figures are drawn facing right, which is how attackers stand. */
  private face(isTurned: boolean): void {
    this.isTurned = isTurned;
    const size = this.isOnField ? FIELD_SCALE : 1;
    const across = this.vo?.isAttacker === isTurned ? -size : size;
    for (const trooper of this.troopers) trooper.scale.set(across, size);
  }

  private updatePosition(): void {
    const { walk } = this;
    if (!walk) return;
    const left = walk.arrival - FightClock.getInstance().ran;
    if (left > NEAR_ENOUGH) {
      this.moveNow(walk.to.x - walk.stepX * left, walk.to.y - walk.stepY * left);
      return;
    }
    this.walk = null;
    this.moveNow(walk.to.x, walk.to.y);
    this.face(false);
    if (this.poseState === PoseState.RUN) this.playStand();
    walk.onArrival?.();
  }

  private moveNow(x: number, y: number): void {
    this.position.set(x, y);
    if (!this.isOnField) return;
    this.scale.set(FightConst.getPosScale(y));
    this.updateBodyPos(this);
  }
}

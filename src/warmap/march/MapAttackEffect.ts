import { TimeUtil } from '#core/date/TimeUtil';
import { Model } from '#core/model/Model';
import { ModelAction } from '#core/model/ModelAction';
import { ModelDir } from '#core/model/ModelDir';
import { Container } from '#engine/display/Container';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { RoleManager } from '#player/role/RoleManager';
import { Label } from '#ui/text/Label';
import type { MapRect } from '../scene/sceneParts';
import type { MapAttackVo } from '../tile/MapAttackVo';
import { MapConst, type MapPoint } from '../tile/MapConst';
import { LineKind } from './MapAttackLine';
import { ARRIVES_EARLY } from './marchRules';

/** The army's model is this plus the kind of its line. */
const MODELS = 8100;
/** Enough for its figures after the camera has gone a step further. */
const SIGHT_MARGIN = 220;
/** Where a finger gets it; its pictures are mostly empty. */
const BODY = { x: -55, y: -75, width: 110, height: 105 };
const TIME_WIDTH = 120;

/** The layer lies half a tile lower than the map, so this is the tile's middle. */
const middleOf = MapConst.vertexOf;

function kindOf({ playerName, campId }: MapAttackVo): number {
  const player = RoleManager.getInstance().selfPlayerVo;
  if (playerName === player.name) return LineKind.OWN;
  return campId === player.campid ? LineKind.FRIEND : LineKind.ENEMY;
}

/** An army on its way. It has no figures until it is first seen. */
export class MapAttackEffect extends Container {
  readonly kind: number;
  readonly from: MapPoint;
  readonly to: MapPoint;
  readonly arrivalTime: number;
  /** When the fight at the target is over; 0 while the army is on its way. */
  fightEndTime = 0;
  /** The share of the way that a second takes. */
  private readonly pace: number;
  private readonly gArmyBody = this.addChild(new Container());
  private model: Model | null = null;
  private gTxtTime: Label | null = null;
  private shownSeconds = -1;

  constructor(
    readonly attackVo: MapAttackVo,
    now: number,
  ) {
    super();
    this.kind = kindOf(attackVo);
    this.from = middleOf(attackVo.startX, attackVo.startY);
    this.to = middleOf(attackVo.endX, attackVo.endY);
    this.arrivalTime = attackVo.endTime - ARRIVES_EARLY;
    this.pace = now < this.arrivalTime ? (attackVo.getShareAhead(now) ?? 0) / (this.arrivalTime - now) : 0;
    Object.assign(this.gArmyBody, BODY, { touchEnabled: true, touchArea: true });
    this.visible = false;
    this.updatePosition(now);
  }

  get isMine(): boolean {
    return this.kind === LineKind.OWN;
  }

  /** Taps on a menu that it carries don't count. */
  onTap(listener: (effect: MapAttackEffect) => void, owner: unknown): void {
    this.gArmyBody.addEventListener(EngineTouchEvent.TOUCH_TAP, () => listener.call(owner, this));
  }

  /** Runs in every frame. An army that is out of sight isn't touched, which spares the renderer. */
  updateEffect(now: number): void {
    if (!this.visible) return;
    this.updatePosition(now);
    this.model ??= this.makeModel();
    if (this.isMine) this.updateLeftTime(now);
  }

  cull(now: number, sight: Readonly<MapRect>): void {
    const { from, to } = this;
    const ahead = this.shareAhead(now);
    const x = to.x + (from.x - to.x) * ahead;
    const y = to.y + (from.y - to.y) * ahead;
    this.visible =
      x > sight.left - SIGHT_MARGIN &&
      x < sight.right + SIGHT_MARGIN &&
      y > sight.top - SIGHT_MARGIN &&
      y < sight.bottom + SIGHT_MARGIN;
    if (this.visible) this.model?.moiveClip?.playEffect();
    else this.model?.stop();
  }

  /** For whoever needs the place of an army that may be out of sight. */
  updatePosition(now: number): void {
    const { from, to } = this;
    const ahead = this.shareAhead(now);
    this.position.set(to.x + (from.x - to.x) * ahead, to.y + (from.y - to.y) * ahead);
  }

  showFighting(until: number): void {
    this.fightEndTime = until;
    this.model?.setModelAction(ModelAction.ATTACK);
  }

  reset(): void {
    this.removeFromParent();
    this.model?.dispose();
    this.model = null;
  }

  /** One that hasn't started by our clock waits at its start. */
  private shareAhead(now: number): number {
    return Math.min(1, Math.max(0, this.arrivalTime - now) * this.pace);
  }

  private updateLeftTime(now: number): void {
    const seconds = Math.max(0, Math.round(this.attackVo.endTime - now));
    if (seconds === this.shownSeconds) return;
    this.shownSeconds = seconds;
    this.gTxtTime ??= this.makeTime();
    this.gTxtTime.text = TimeUtil.getTimeStrBySeconds(seconds);
  }

  private makeModel(): Model {
    const { from, to } = this;
    const model = this.addChildAt(new Model(), 0);
    model.modelAction = this.fightEndTime ? ModelAction.ATTACK : ModelAction.MOVE;
    model.modelDir =
      MapConst.getDirection((Math.atan2(from.x - to.x, from.y - to.y) * 180) / Math.PI) ?? ModelDir.RIGHT;
    model.setModelId(MODELS + this.kind);
    return model;
  }

  private makeTime(): Label {
    const label = this.addChildAt(new Label(), 1);
    Object.assign(label, { size: 20, stroke: 3, strokeColor: 0x140d08, textColor: 0xffe08a, textAlign: 'center' });
    label.width = TIME_WIDTH;
    label.position.set(-TIME_WIDTH / 2, BODY.y + BODY.height);
    return label;
  }
}

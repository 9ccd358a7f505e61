/*
 * Shows one wall of light for each side, with the strength it has left written on it. The two
 * walls are created together and reused, so a shield counts as standing while it has a parent.
 * `raise` and `takeBlow` both go through `stand`, which puts the wall back into its full state
 * whatever animation was running, and `shatter` fades it out and then takes it off the layer.
 */
import { single } from '#engine/base/single';
import { Container } from '#engine/display/Container';
import { stopTweens } from '#engine/time/tween';
import { EngineImage } from '#engine/ui/EngineImage';
import { ImageFront } from '#ui/text/ImageFront';
import { ImageFrontHorizontalAlign } from '#ui/text/ImageFrontAlign';
import { FightBelong, FightHurtType } from '../data/enums';
import { FightConst } from '../data/FightConst';
import { FIELD } from '../field/FightField';
import { FightLayerManager } from '../field/FightLayerManager';
import { FightClock, FightTween } from '../time/FightClock';
import { digitPictures, FlyTextUtil, wordPicture } from './FlyTextUtil';

const WALL = { width: 150, height: 600 };
/** The distance from the middle of the field to the middle of the wall of light. */
const DISTANCE = 72;
const AT_REST = 0.7;
const RISES = 300;
const SHATTERS = 350;
/** Blows that follow within `together` milliseconds show their numbers below each other. */
const NUMBERS = { step: 44, lines: 6, together: 300 };

class Shields {
  readonly attack = new SideShield(true);
  readonly defence = new SideShield(false);
}

/** The shield of a whole side: a wall of light with the damage that it can still take. */
export class SideShield extends Container {
  private readonly wall = this.addChild(new EngineImage());
  private readonly strength = this.addChild(new ImageFront());
  private lastBlow = 0;
  private line = 0;

  constructor(isAttacker: boolean) {
    super();
    const { wall, strength } = this;
    const forward = isAttacker ? 1 : -1;
    // The attackers' wall stands 72 to the left of the middle, the defenders' 72 to the right.
    this.position.set(FIELD.width / 2 - forward * DISTANCE, FightConst.Attack_Pos[1].y - 20);
    wall.pivot.set(WALL.width / 2, WALL.height / 2);
    wall.scaleX = forward;
    strength.horizontalAlign = ImageFrontHorizontalAlign.CENTER;
    strength.scale.set(0.55);
    strength.position.set(-forward * 30, WALL.height / 2 - 34);
  }

  static of(belongId: FightBelong): SideShield {
    return single(Shields)[belongId === FightBelong.ATTACK ? 'attack' : 'defence'];
  }

  static removeAll(): void {
    // The loop runs over a copy, because `remove` takes children out of the list.
    for (const child of [...FightLayerManager.effectLayer.children]) if (child instanceof SideShield) child.remove();
  }

  raise(hp: number): void {
    // This must be read before `stand`, which gives the shield a parent. A shield that already
    // stands gets its new number without rising again.
    const isNew = !this.parent;
    this.stand(hp);
    if (!isNew) return;
    this.scaleY = 0.2;
    FightTween.get(this).to({ scaleY: 1 }, RISES);
  }

  takeBlow(oldHp: number, hp: number): void {
    const now = FightClock.getInstance().ran;
    this.stand(hp);
    // The time counts from the previous blow, so a quick series keeps moving down, and after the
    // sixth line it starts again at the top.
    this.line = now - this.lastBlow < NUMBERS.together ? (this.line + 1) % NUMBERS.lines : 0;
    this.lastBlow = now;
    const point = { x: FIELD.width / 2, y: this.y - 100 + this.line * NUMBERS.step };
    FlyTextUtil.flyHurt(FightLayerManager.flyTextLayer, point, FightHurtType.REDUCE_HP_TEMP, hp - oldHp);
  }

  shatter(): void {
    if (!this.parent) return;
    FightTween.get(this, { replace: true })
      .to({ alpha: 0, scaleX: 1.7, scaleY: 1.15 }, SHATTERS)
      .call(this.remove, this);
  }

  private stand(hp: number): void {
    const { wall } = this;
    // A shield that is hit or raised while it shatters must lose that tween, or its final `remove`
    // would take the renewed wall away.
    stopTweens(this);
    this.alpha = 1;
    this.scale.set(1);
    FightLayerManager.effectLayer.addChildAt(this, 0);
    this.strength.setTextByClassName([wordPicture('SHIELD'), ...digitPictures(`${hp}`, 'blue')]);
    wall.source = 'fightAction_json.shield_wall_png';
    wall.alpha = 1;
    FightTween.get(wall, { replace: true }).wait(RISES).to({ alpha: AT_REST }, RISES);
  }

  private remove(): void {
    stopTweens(this);
    // The wall has a tween of its own, which stopping those of the container doesn't cover.
    stopTweens(this.wall);
    this.removeFromParent();
  }
}

import { LayerManager } from '#core/app/LayerManager';
import { GameUtil } from '#core/util/GameUtil';
import { single } from '#engine/base/single';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { Sprite } from '#engine/display/Sprite';
import { ease } from '#engine/time/ease';
import type { Callback } from '#engine/time/guarded';
import { tween } from '#engine/time/tween';
import { bagQuestions } from '#items/bag/bagQuestions';
import { roundTexture } from '../widget/roundTexture';
import { Curve } from './Curve';
import { copyPictures } from './copyPictures';

const BAG_TIME = 600;
/** The time in milliseconds between the starts of two objects that fly one after the other. */
const STAGGER = 60;
const ARRIVED_SCALE = 0.3;
const SLIDE_TIME = 300;
const SLIDE_STAGGER = 40;
const SLIDE_FROM = 650;
const LIGHTS = 10;
const LIGHT_LAG = 16;
const MOST_COINS = 8;
/** How far coins fly apart, and how far curves are bent to the side. */
const SPREAD = 120;

class Light {
  readonly texture = roundTexture(255, (distance) => (1 - distance) ** 2);
}

/** Animations of objects that fly or slide across the screen. */
export class MoveMotionUtil {
  /** Lets copies of item cells fly to the bag's button. They start at the cells, or at the given point of the stage. */
  static moveToBag(cells: DisplayObject | readonly DisplayObject[], start?: Point | null): void {
    const list = 'hashCode' in cells ? [cells] : cells;
    // If the bag's button isn't on the screen, they fly to the middle of the lower edge.
    const bag = bagQuestions.buttonPoint() ?? { x: GameUtil.stageWidth / 2, y: GameUtil.stageHeight - 50 };
    list.forEach((cell, i) => {
      const middle = { x: cell.width / 2, y: cell.height / 2 };
      const from = start ?? cell.toGlobal(middle);
      const flying = LayerManager.msgLayer.addChild(copyPictures(cell));
      flying.pivot.set(middle.x, middle.y);
      flying.position.set(from.x, from.y);
      tween(flying)
        .wait(i * STAGGER)
        .to({ ...bag, scaleX: ARRIVED_SCALE, scaleY: ARRIVED_SCALE }, BAG_TIME, ease.quad.in)
        .call(() => flying.removeFromParent());
    });
  }

  /**
   * Slides a row of a list in from the right. If no delay is given, it depends on the row's index, so that the rows
   * come one after the other.
   */
  static moveOutInItem(
    row: DisplayObject,
    targetX: number,
    index = 0,
    delay = 0,
    duration = SLIDE_TIME,
    startX = SLIDE_FROM,
    done?: Callback | null,
    owner?: unknown,
    args: readonly unknown[] = [],
  ): void {
    row.x = startX;
    row.alpha = 0;
    tween(row, { replace: true })
      .wait(delay || index * SLIDE_STAGGER)
      .to({ x: targetX, alpha: 1 }, duration, ease.circ.out)
      .call(() => done?.apply(owner, args));
  }

  /** Moves a row of a list to another place, and the rows between by one. The order of `rows` is changed too. */
  static doUpDownMovie(
    rows: DisplayObject[],
    from: number,
    to: number,
    pitch: number,
    done?: (() => void) | null,
    owner?: unknown,
  ): void {
    const [moved] = rows.splice(from, 1);
    if (!moved) return;
    rows.splice(to, 0, moved);
    moved.parent?.addChild(moved);
    rows.forEach((row, i) => {
      const run = tween(row, { replace: true }).to({ y: i * pitch }, SLIDE_TIME, ease.quad.inOut);
      if (row === moved) run.call(() => done?.call(owner));
    });
  }

  /**
   * Lets a trail of light fly between two points of a layer. If `owner` is missing, the callback runs with the layer as
   * `this`.
   */
  static trailingMotion(
    from: Point,
    to: Point,
    layer: DisplayObject,
    done?: (() => void) | null,
    owner?: unknown,
    duration = SLIDE_TIME,
  ): void {
    for (let i = LIGHTS - 1; i >= 0; i--) {
      const light = layer.addChild(new Sprite(single(Light).texture));
      const size = 1 - i / LIGHTS;
      light.blendMode = 'add';
      light.tint = 0xffd27a;
      light.pivot.set(light.width / 2, light.height / 2);
      light.position.set(from.x, from.y);
      light.scale.set(size, size);
      tween(light)
        .wait(i * LIGHT_LAG)
        .to({ x: to.x, y: to.y }, duration, ease.quad.in)
        .call(() => {
          light.removeFromParent();
          if (i === 0) done?.call(owner ?? layer);
        });
    }
  }

  /** Lets copies of a currency's picture fly apart from one point of the stage, and then to another. */
  static moveToMoney(
    image: DisplayObject,
    count: number,
    from: Point,
    to: Point,
    done?: Callback | null,
    args: readonly unknown[] = [],
    owner?: unknown,
    duration = 700,
    layer = LayerManager.msgLayer,
  ): void {
    const coins = Math.max(1, Math.min(Math.ceil(count), MOST_COINS));
    for (let i = 0; i < coins; i++) {
      const coin = layer.addChild(copyPictures(image));
      coin.position.set(from.x, from.y);
      tween(coin)
        .to({ x: from.x + aside(), y: from.y + aside() }, duration / 3, ease.quad.out)
        .wait((i * duration) / 3 / coins)
        .to({ x: to.x, y: to.y }, duration / 3, ease.quad.in)
        .call(() => {
          coin.removeFromParent();
          if (i === coins - 1) done?.apply(owner, args);
        });
    }
  }

  /** Moves an object from its position to a target. The third point bends its path. */
  static moveToBezier(
    object: DisplayObject,
    target: Point,
    control: Point,
    done?: Callback | null,
    args: readonly unknown[] = [],
    owner?: unknown,
    duration = 1000,
  ): void {
    follow(object, [{ x: object.x, y: object.y }, control, target], duration, () => done?.apply(owner, args));
  }

  /** Moves an object between two points on a random curve. `pointCount` is the number of bends. */
  static moveToListBezier(
    object: DisplayObject,
    pointCount: number,
    from: Point,
    to: Point,
    done?: Callback | null,
    args: readonly unknown[] = [],
    owner?: unknown,
  ): void {
    const bends = Array.from({ length: pointCount }, (_, i) => {
      const share = (i + 1) / (pointCount + 1);
      return { x: from.x + (to.x - from.x) * share + aside(), y: from.y + (to.y - from.y) * share + aside() };
    });
    follow(object, [from, ...bends, to], 1000, () => done?.apply(owner, args));
  }
}

function aside(): number {
  return (Math.random() - 0.5) * 2 * SPREAD;
}

function follow(object: DisplayObject, points: readonly Point[], duration: number, done: () => void): void {
  const curve = new Curve(object, points);
  curve.share = 0;
  tween(curve).to({ share: 1 }, duration, ease.quad.inOut).call(done);
}

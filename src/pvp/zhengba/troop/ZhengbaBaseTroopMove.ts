/*
 * Walks a figure along a road by tweening `mX` and `mY`; setting `mY` also moves the name plate
 * and decides whether both are drawn. `moveToByPoss` divides a road into straight parts and the
 * time among them, while `moveTo` takes a single part. Both build on `setMoveTo` and end in
 * `onMoveToFinish`, which hides the figure and tells the listeners.
 */
import { Model } from '#core/model/Model';
import { ModelAction } from '#core/model/ModelAction';
import { ModelConst } from '#core/model/ModelConst';
import type { ModelDir } from '#core/model/ModelDir';
import { Container } from '#engine/display/Container';
import { stopTweens, type Tween, tween } from '#engine/time/tween';
import { MainCitySceneController } from '#maincity/scene/MainCitySceneController';
import type { BuildingPos } from '../data/configs';
import { ZhengbaUtil } from '../data/ZhengbaUtil';
import { mapLayers } from '../map/mapLayers';
import { ZhengbaArmyUnitHeadItem } from './ZhengbaArmyUnitHeadItem';

/**
 * The figure arrives this many seconds earlier than the army. So it never jumps when the next part of the way begins.
 */
export const HEAD_START = 0.2;
const PLATE_RISE = 50;
const SIGHT_MARGIN = 200;
const LAST_PAUSE = 10;
const USUAL_STEP = 3000;

export const lengthOf = (steps: readonly number[]): number => steps.reduce((sum, step) => sum + step, 0);

/**
 * A figure that walks along a road, with its owner's name above it. Outside the screen it keeps walking, but isn't
 * drawn.
 */
export class ZhengbaBaseTroopMove extends Container {
  static readonly TROOP_MOVE_FINISH = 'TROOP_MOVE_FINISH';

  actionName = ModelAction.IDLE;
  protected readonly head = ZhengbaArmyUnitHeadItem.create();
  private readonly model = this.addChild(new Model());
  private readonly scene = MainCitySceneController.getInstance();
  /**
   * Whether the figure is meant to be seen. `visible` also needs it to be on or near the screen.
   */
  private isShown = false;

  constructor() {
    super();
    this.visible = false;
    this.head.setVisible(false);
    mapLayers().sceneTroopLayer.addChild(this);
  }

  get mX(): number {
    return this.x;
  }

  /**
   * Doesn't update the view, so a tween has to name `mX` before `mY`.
   */
  set mX(x: number) {
    this.setPosX(x);
  }

  get mY(): number {
    return this.y;
  }

  set mY(y: number) {
    this.setPosY(y);
  }

  setPosition(x: number, y: number): void {
    this.setPosX(x);
    this.setPosY(y);
  }

  setPosX(x: number): void {
    this.x = x;
  }

  /** Call this after `setPosX`, since it also updates the view. */
  setPosY(y: number): void {
    this.y = y;
    this.present();
  }

  setModel(modelId: number): void {
    if (modelId !== this.model.modelId) this.model.setModelId(modelId);
  }

  playAction(action: ModelAction): void {
    this.actionName = action;
    this.model.setModelAction(action);
  }

  setModelDir(dir: ModelDir): void {
    this.model.setDir(dir);
  }

  show(): void {
    this.isShown = true;
    this.present();
  }

  hide(): void {
    // This breaks off a walk without `TROOP_MOVE_FINISH`, so listeners hear only of walks that
    // reach their end.
    stopTweens(this);
    this.isShown = false;
    this.present();
    this.model.stop();
  }

  getVisible(): boolean {
    return this.isShown;
  }

  /** Walks along the points in `duration` milliseconds, of which `elapsed` have passed already. */
  moveToByPoss(
    points: readonly BuildingPos[],
    duration: number,
    skip = 0,
    elapsed = 0,
    steps = ZhengbaUtil.getDirListByPoss(points),
  ): void {
    const length = lengthOf(steps);
    // `duration` is the time still left, and the whole walk takes `duration + elapsed`. On a road
    // of 1000 with 2000 passed and 6000 left, floor(1000 * 2000 / 8000) = 250 lie behind, and the
    // other 750 fill the 6000. `skip` is left out beforehand: with 200 it is 200 + floor(800 / 4)
    // = 400.
    let behind = skip + (elapsed > 0 ? Math.floor(((length - skip) * elapsed) / (duration + elapsed)) : 0);
    const ahead = length - behind;
    stopTweens(this);
    // An empty road, one already walked and a `duration` of 0 all end here. The finish is
    // dispatched within this call, so listeners have to be added before it.
    if (!(ahead > 0 && duration > 0)) {
      const last = points[points.length - 1];
      if (last) this.setPosition(last.posX, last.posY);
      this.onMoveToFinish();
      return;
    }
    this.show();
    this.playAction(ModelAction.MOVE);
    const walk = tween<ZhengbaBaseTroopMove>(this);
    steps.forEach((step, at) => {
      // `behind` shrinks by each part in turn. With parts of 100 and 300 and 250 behind, the first
      // part is dropped and the second begins 150 in, so its last 150 get all of the time. Once
      // `behind` is negative, the parts are walked in full.
      const offset = Math.max(0, behind);
      behind -= step;
      if (step <= offset) return;
      const [from, to] = [points[at], points[at + 1]];
      this.setMoveTo(
        walk,
        to.posX,
        to.posY,
        from.posX,
        from.posY,
        Math.floor(((step - offset) / ahead) * duration),
        offset,
      );
    });
    walk.wait(LAST_PAUSE).call(this.onMoveToFinish, this);
  }

  /**
   * Doesn't call `show`, unlike `moveToByPoss`, so a hidden figure stays hidden while it walks.
   */
  moveTo(toX: number, toY: number, fromX: number, fromY: number, duration = USUAL_STEP, offset = 0): void {
    this.playAction(ModelAction.MOVE);
    const walk = tween<ZhengbaBaseTroopMove>(this, { replace: true });
    this.setMoveTo(walk, toX, toY, fromX, fromY, duration, offset);
    walk.call(this.onMoveToFinish, this);
  }

  /** Adds a straight part to the walk. Its first `offset` pixels are left out. */
  setMoveTo(
    walk: Tween<ZhengbaBaseTroopMove>,
    toX: number,
    toY: number,
    fromX: number,
    fromY: number,
    duration = USUAL_STEP,
    offset = 0,
  ): void {
    const skipped = offset > 0 ? offset / Math.hypot(toX - fromX, toY - fromY) : 0;
    // The turn is a step of the tween, so the figure turns when it reaches this part and not when
    // the walk is put together.
    walk
      .set({ mX: fromX + (toX - fromX) * skipped, mY: fromY + (toY - fromY) * skipped })
      .call(this.setModelDir, this, ModelConst.getWorldModelDir(fromX, fromY, toX, toY))
      .to({ mX: toX, mY: toY }, duration);
  }

  onMoveToFinish(): void {
    // `hide` stops the tweens, so it has to come before the event. The other way round, it would
    // end a walk that a listener has just begun.
    this.hide();
    this.dispatchEventWith(ZhengbaBaseTroopMove.TROOP_MOVE_FINISH, false, this);
  }

  dispose(): void {
    stopTweens(this);
    this.removeChild(this.model).dispose();
    // The plate and its name lie on layers of their own, so removing the figure doesn't remove
    // them.
    this.head.dispose();
    this.removeFromParent();
  }

  private present(): void {
    const { head, x, y } = this;
    const isSeen = this.isShown && this.scene.isInScreen(x, y, SIGHT_MARGIN);
    if (isSeen !== this.visible) {
      this.visible = isSeen;
      head.setVisible(isSeen);
    }
    // Out of sight the plate isn't moved. It gets its place in the same call that makes it visible
    // again, so it doesn't appear at an old one.
    if (!isSeen) return;
    // Centres the plate: one 121 wide over a figure at 500 begins at 440.
    head.setX(x - Math.floor(head.width / 2));
    head.setY(y - PLATE_RISE);
  }
}

import { Image } from '#core/picture/Image';
import { RESProxy } from '#core/res/RESProxy';
import { Group } from '#engine/layout/Group';
import { Clock } from '#engine/time/Clock';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import { NoConfigEffect } from '#ui/effect/NoConfigEffect';
import { getItemPosition, MiniGameCnf } from './MiniGameCnf';
import { isExit } from './MiniGameMap';
import { MiniGameDirection, MiniGameRoleCoordinate, MiniGameRoleStatus } from './MiniGameRoleCoordinate';

const WIDTH = 104;
const FRAME_TIME = 50;
const STEP_TIME = 500;
/** Milliseconds between the requests for two animations, so that the first one is loaded before the first step. */
const PRELOAD_PAUSE = 200;

const { Up, Down, Left, Right } = MiniGameDirection;
const STANDS = {
  [Up]: 'miniGame_json.back_png',
  [Down]: 'miniGame_json.front_png',
  [Left]: 'miniGame_json.side_png',
  [Right]: 'miniGame_json.side_png',
};
const WALKS = {
  [Up]: 'miniGame_role_back',
  [Down]: 'miniGame_role_front',
  [Left]: 'miniGame_role_side',
  [Right]: 'miniGame_role_side',
};

/** The figure that the player leads. */
export class MiniGameRole extends BaseContainer {
  private gCoordinate: MiniGameRoleCoordinate;
  private gBody: Group;
  private gStand: Image;
  private gWalk: NoConfigEffect | null;
  private preloadTimer: number;

  protected override configUI(): void {
    this.touchEnabled = false;
    this.gBody = this.addChild(new Group());
    this.gBody.pivot.x = WIDTH / 2;
    this.gBody.position.set(MiniGameCnf.boxDistanceX / 2, 8);
    this.gStand = this.gBody.addChild(new Image());
    this.gWalk = null;
    this.reset();
  }

  /** Moves the figure to the start, and stops what it is doing. */
  reset(): void {
    stopTweens(this);
    this.stand();
    this.gCoordinate = new MiniGameRoleCoordinate(MiniGameCnf.DefaultI, MiniGameCnf.DefaultJ, Up);
    this.showDirection();
  }

  /** Turns the figure, and returns whether it has turned. At the start and in the exit it doesn't turn. */
  roleChangeDirect(direction: MiniGameDirection): boolean {
    const { i, j, direction: before } = this.gCoordinate;
    if (direction === before || !this.isRoleInGame()) return false;
    this.gCoordinate = new MiniGameRoleCoordinate(i, j, direction);
    this.showDirection();
    return true;
  }

  changeRoleStatus(status: MiniGameRoleStatus): void {
    this.gCoordinate.changeStatus(status);
  }

  getRolePos(): MiniGameRoleCoordinate {
    return this.gCoordinate;
  }

  canCtrl(): boolean {
    return this.gCoordinate.status !== MiniGameRoleStatus.Moving;
  }

  isRoleInGame(): boolean {
    const { i } = this.gCoordinate;
    return i >= 0 && i < MiniGameCnf.XItems;
  }

  /** Whether the figure has reached the exit. */
  isRoleSuc(): boolean {
    return isExit(this.gCoordinate);
  }

  addRole({ x, y }: { x: number; y: number }): void {
    this.position.set(x, y);
  }

  /** Walks to a neighbouring cell, and then calls `done`, with true if that cell was the exit. */
  moveRole(target: MiniGameRoleCoordinate, done: (success: boolean) => void): void {
    this.gCoordinate = target;
    target.changeStatus(MiniGameRoleStatus.Moving);
    this.walk();
    tween(this)
      .to(getItemPosition(target.i, target.j), STEP_TIME, ease.quad.out)
      .call(() => {
        this.stand();
        this.changeRoleStatus(MiniGameRoleStatus.Stand);
        done(this.isRoleSuc());
      });
  }

  override active(): void {
    super.active();
    this.preload([...new Set(Object.values(WALKS))]);
  }

  override deActive(): void {
    super.deActive();
    Clock.getInstance().clearTimeout(this.preloadTimer);
    stopTweens(this);
    this.stand();
  }

  private preload([group, ...others]: readonly string[]): void {
    RESProxy.getInstance().loadGroup(group);
    if (others.length) this.preloadTimer = Clock.getInstance().setTimeout(this.preload, this, PRELOAD_PAUSE, others);
  }

  private showDirection(): void {
    const { direction } = this.gCoordinate;
    this.gStand.source = STANDS[direction];
    this.gBody.scaleX = direction === Left ? -1 : 1;
  }

  private walk(): void {
    const group = WALKS[this.gCoordinate.direction];
    // If the animation isn't loaded yet, the figure moves without it.
    if (!RESProxy.getInstance().isGroupLoaded(group)) return;
    this.gWalk = NoConfigEffect.createEffect(group, true, FRAME_TIME);
    this.gWalk.isFrameAnimation = true;
    this.gWalk.showEffect(0, 0, this.gBody);
    this.gStand.visible = false;
  }

  private stand(): void {
    this.gWalk?.reset();
    this.gWalk = null;
    this.gStand.visible = true;
  }
}

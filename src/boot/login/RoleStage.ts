import { Image } from '#core/picture/Image';
import { followStage } from '#core/util/followStage';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import { EngineEvent } from '#engine/events/EngineEvent';
import { stopTweens, tween } from '#engine/time/tween';

/** The middle of the picture on which the two figures stand. */
const CENTRE = 432;
const BASE = 812;
const BASE_FROM_BOTTOM = 324;
/** How far the two figures step aside to change places. */
const ASIDE = 170;
const OUT_TIME = 200;
const IN_TIME = 250;
const FAR_SCALE = 0.65;

/** The two figures to choose from. The chosen one steps in front of the other. */
export class RoleStage extends Container {
  private readonly roles = [this.makeRole(1), this.makeRole(2)];

  constructor() {
    super();
    followStage(this, () => {
      for (const role of this.roles) role.y = Math.max(BASE, GameUtil.stageHeight - BASE_FROM_BOTTOM);
    });
  }

  /** Shows the choice. The first time, there is no animation. */
  show(sex: number, first: boolean): void {
    const chosen = this.roles[sex - 1];
    const other = this.roles[2 - sex];
    stopTweens(chosen);
    stopTweens(other);
    if (first) {
      this.sendBack(other);
      other.visible = false;
      this.bringForward(chosen);
      return;
    }
    chosen.visible = true;
    if (this.children[this.children.length - 1] === chosen) {
      // The player has changed his choice while the two were moving.
      tween(chosen).to({ x: CENTRE }, IN_TIME);
      this.leave(other);
      return;
    }
    const side = sex === 1 ? -ASIDE : ASIDE;
    tween(chosen)
      .to({ x: CENTRE + side }, OUT_TIME)
      .call(this.bringForward, this, chosen)
      .to({ x: CENTRE }, IN_TIME);
    tween(other)
      .to({ x: CENTRE - side }, OUT_TIME)
      .call(this.leave, this, other);
  }

  private leave(role: Container): void {
    this.sendBack(role);
    tween(role)
      .to({ x: CENTRE }, IN_TIME)
      .call(() => {
        role.visible = false;
      });
  }

  private sendBack(role: Container): void {
    this.setChildIndex(role, 0);
    role.scale.set(FAR_SCALE, FAR_SCALE);
  }

  private bringForward(role: Container): void {
    this.setChildIndex(role, 1);
    role.scale.set(1, 1);
  }

  private makeRole(sex: number): Container {
    const role = this.addChild(new Container());
    role.x = CENTRE;
    const picture = role.addChild(new Image());
    const stand = () => picture.position.set(-picture.width / 2, -picture.height);
    picture.addEventListener(EngineEvent.COMPLETE, stand);
    picture.source = `role_${sex}_png`;
    return role;
  }
}

import { TimeUtil } from '#core/date/TimeUtil';
import { Model } from '#core/model/Model';
import { ModelAction } from '#core/model/ModelAction';
import { ModelDir } from '#core/model/ModelDir';
import { Container } from '#engine/display/Container';
import { Label } from '#ui/text/Label';
import { MapConst } from '../tile/MapConst';
import type { March } from './March';

/** The army's model is this plus the kind of its line. */
const MODELS = 8100;
/** Where a finger gets it; its pictures are mostly empty. */
const BODY = { x: -55, y: -75, width: 110, height: 105 };
const TIME_WIDTH = 120;
/** Pixels of the map. Most armies take many frames for such a step, and nobody sees a smaller one. */
const LEAST_STEP = 0.25;

/** The figures of a march that is near the view. It serves one march after the other. */
export class MapAttackEffect extends Container {
  march: March | null = null;
  private readonly model = this.addChild(new Model());
  private readonly gArmyBody = this.addChild(new Container());
  private gTxtTime: Label | null = null;
  private shownSeconds = -1;

  constructor() {
    super();
    this.model.touchChildren = false;
    Object.assign(this.gArmyBody, BODY, { touchEnabled: true, touchArea: true });
  }

  /** Whether a touch on this object is one on the army, and not on a menu that it carries. */
  isBody(target: unknown): boolean {
    return target === this.gArmyBody;
  }

  /** To be called on the stage. */
  lead(march: March, now: number): void {
    const { model } = this;
    const { from, to, kind } = march;
    this.march = march;
    this.position.set(march.xAt(now), march.yAt(now));
    model.modelAction = march.fightEndTime ? ModelAction.ATTACK : ModelAction.MOVE;
    model.modelDir =
      MapConst.getDirection((Math.atan2(from.x - to.x, from.y - to.y) * 180) / Math.PI) ?? ModelDir.RIGHT;
    model.setModelId(MODELS + kind);
    if (model.moiveClip?.hasAsset) return;
    // While its figures are on their way, those of the last march are no stand-in.
    model.reset();
    model.setModelId(MODELS + kind);
  }

  /** Runs in every frame. */
  follow(march: March, now: number): void {
    const x = march.xAt(now);
    const y = march.yAt(now);
    if (Math.abs(x - this.x) + Math.abs(y - this.y) >= LEAST_STEP || now >= march.arrivalTime) this.position.set(x, y);
    if (march.isMine) this.showTimeLeft(march.attackVo.endTime - now);
  }

  animate(isSeen: boolean): void {
    const clip = this.model.moiveClip;
    if (!clip || clip.gMc.isPlaying === isSeen) return;
    if (isSeen) clip.playEffect();
    else clip.stopEffect();
  }

  showFighting(): void {
    this.model.setModelAction(ModelAction.ATTACK);
  }

  rest(): void {
    this.march = null;
    this.model.stop();
    if (this.gTxtTime) this.gTxtTime.visible = false;
    this.shownSeconds = -1;
  }

  /** Lets go of its pictures. */
  disband(): void {
    this.model.reset();
  }

  private showTimeLeft(left: number): void {
    const seconds = Math.max(0, Math.round(left));
    if (seconds === this.shownSeconds) return;
    this.shownSeconds = seconds;
    this.gTxtTime ??= this.makeTime();
    this.gTxtTime.visible = true;
    this.gTxtTime.text = TimeUtil.getTimeStrBySeconds(seconds);
  }

  private makeTime(): Label {
    const label = this.addChildAt(new Label(), 1);
    Object.assign(label, { size: 20, stroke: 3, strokeColor: 0x140d08, textColor: 0xffe08a, textAlign: 'center' });
    label.width = TIME_WIDTH;
    label.position.set(-TIME_WIDTH / 2, BODY.y + BODY.height);
    return label;
  }
}

import { TimeUtil } from '#core/date/TimeUtil';
import { Model } from '#core/model/Model';
import { ModelAction } from '#core/model/ModelAction';
import { ModelDir } from '#core/model/ModelDir';
import { Container } from '#engine/display/Container';
import { Label } from '#ui/text/Label';
import { MapConst } from '../tile/MapConst';
import type { March } from './March';

/** The id of an army's model is this plus its `LineKind`. */
const MODELS = 8100;
/** The area that can be tapped. The pictures are mostly empty, so their size would be too large. */
const BODY = { x: -55, y: -75, width: 110, height: 105 };
const TIME_WIDTH = 120;
/**
 * The smallest step for which an army is moved, in the map's pixels. Smaller steps can't be seen, and most armies need
 * many frames for one.
 */
const LEAST_STEP = 0.25;

/** The figures of a march near the view. The object is reused for other marches. */
export class MapAttackEffect extends Container {
  march: March | null = null;
  private readonly model = this.addChild(new Model());
  /** The place that the tour taps. The game takes the taps in `ArmyTouches`. */
  private readonly gArmyBody = this.addChild(new Container());
  private gTxtTime: Label | null = null;
  private shownSeconds = -1;

  constructor() {
    super();
    this.model.touchChildren = false;
    Object.assign(this.gArmyBody, BODY);
  }

  /** Whether a point of the layer is on the army. */
  isAt(x: number, y: number): boolean {
    const left = this.x + BODY.x;
    const top = this.y + BODY.y;
    return x >= left && x < left + BODY.width && y >= top && y < top + BODY.height;
  }

  /** Starts to show the march. Call this once the object is on the stage. */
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
    // Removes the last march's figures at once, since the new ones may take a while to load.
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

  /** Releases the army's pictures. */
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

import { Container } from '#engine/display/Container';
import type { Size } from '#engine/display/DisplayObject';
import { ModelAction } from './ModelAction';
import { ModelConst } from './ModelConst';
import { ModelDir } from './ModelDir';
import { ModelMoiveClip } from './ModelMoiveClip';

type KeyCallback<Params extends unknown[]> = (modelId: number, ...params: Params) => void;

/** A unit on the map: a figure that faces eight directions and stands, runs or fights. */
export class Model extends Container {
  modelId = 0;
  modelAction = ModelAction.IDLE;
  modelDir = ModelDir.RIGHT;
  /** The clip, which is created with the first action. */
  moiveClip: ModelMoiveClip | null = null;

  setModelId(id: number): void {
    this.modelId = id;
    this.playAction();
  }

  setModelAction(action: ModelAction): void {
    this.modelAction = action;
    this.playAction();
  }

  setDir(dir: ModelDir): void {
    // Marching units set their direction repeatedly. Restarting the animation each time would freeze it.
    if (dir === this.modelDir && this.moiveClip?.hasResset === false) return;
    this.modelDir = dir;
    this.playAction();
  }

  setDirLeft(): void {
    this.setDir(ModelDir.LEFT);
  }

  setDirRight(): void {
    this.setDir(ModelDir.RIGHT);
  }

  /** Sets a callback for the key frames of the model's actions. It gets the model's id and then the other arguments. */
  setKeyCB<Params extends unknown[]>(callback: KeyCallback<Params>, owner?: unknown, ...params: Params): void {
    this.moiveClip?.setKeyCB(callback, owner, this.modelId, ...params);
  }

  /** Scales the figure without changing its direction. */
  resetScale(scaleX: number, scaleY = scaleX): void {
    this.moiveClip?.scale.set(scaleX, scaleY);
    this.mirror();
  }

  /** Moves the figure so that the middle of its lower edge is at this point. */
  setPosition(x: number, y: number): void {
    const { width, height } = this.getModelSize();
    this.position.set(x - width / 2, y - height);
  }

  getModelSize(): Size {
    const { width = 0, height = 0 } = this.moiveClip ?? {};
    return { width, height };
  }

  /** Whether this direction is shown with the mirrored clip of another direction. */
  getFlipX(): boolean {
    return ModelConst.getModelFlipX(this.modelId, this.modelDir);
  }

  stop(): void {
    this.moiveClip?.stopEffect();
  }

  reset(): void {
    this.moiveClip?.reset();
  }

  dispose(): void {
    this.reset();
    this.moiveClip = null;
  }

  private playAction(): void {
    const { modelId } = this;
    const name = ModelConst.getActionName(this.modelAction, modelId, this.modelDir);
    if (this.moiveClip) this.moiveClip.updateEffect(modelId, name, 1, -1, 0, 0, this);
    else {
      this.moiveClip = ModelMoiveClip.createModel(modelId, name);
      this.moiveClip.showEffect(0, 0, this);
    }
    this.mirror();
  }

  private mirror(): void {
    const clip = this.moiveClip;
    if (clip) clip.scaleX = Math.abs(clip.scaleX) * (this.getFlipX() ? -1 : 1);
  }
}

import { Container } from '#engine/display/Container';
import { BaseContainer } from '../base/BaseContainer';
import { Effect } from './Effect';

const LIGHT = 6200;

/** The animated words that are shown after a success. */
export const ModelSuccess = {
  ACTIVATE: { effectId: 7002, scale: 2 },
  LEVEL_UP: { effectId: 6199, scale: 2 },
  STEP_UP: { effectId: 7003, scale: 1 },
} as const;

/**
 * The animated model of something that the player improves, such as a horse. After a success, it shows light behind the
 * model and words in front of it. Its position is the anchor of the model. In a skin: `<ModelStage id="gModel" x="320"
 * y="418"/>`.
 */
export class ModelStage extends BaseContainer {
  /** Where the light and the words of a success appear, relative to the anchor. */
  successY: number;
  private holder: Container;
  private modelId: number;
  private model: Effect | null;
  private successes: Set<Effect>;

  protected override configUI(): void {
    this.touchEnabled = false;
    this.touchChildren = false;
    this.successY = -99;
    this.holder = this.addChild(new Container());
    this.modelId = 0;
    this.model = null;
    this.successes = new Set();
  }

  /** Mirrors the model, but not the words. */
  set mirrored(value: boolean) {
    this.holder.scale.x = value ? -1 : 1;
  }

  /** Loads the light and the words early, so that they appear without a delay. */
  preloadSuccess(): void {
    Effect.preLoadEffect(LIGHT);
    for (const { effectId } of Object.values(ModelSuccess)) Effect.preLoadEffect(effectId);
  }

  /** Shows a model, or none if the id is 0. If the model is already shown, its animation isn't started again. */
  show(modelId: number, offsetX = 0, offsetY = 0): void {
    this.holder.position.set(offsetX, offsetY);
    if (modelId === this.modelId) return;
    this.modelId = modelId;
    this.dropModel();
    if (this.gAlreadyShowed) this.makeModel();
  }

  playSuccess({ effectId, scale }: { readonly effectId: number; readonly scale: number }): void {
    this.dropSuccess();
    this.burst(LIGHT, 1, 0);
    this.burst(effectId, scale, -1);
  }

  override active(): void {
    super.active();
    this.makeModel();
  }

  override deActive(): void {
    super.deActive();
    this.dropModel();
    this.dropSuccess();
  }

  private makeModel(): void {
    if (!this.modelId) return;
    this.model = Effect.createEffect(this.modelId);
    this.model.showEffect(0, 0, this.holder);
  }

  private burst(effectId: number, scale: number, depth: number): void {
    const effect = Effect.createEffect(effectId);
    // The effect may wait for its files, since they can have been removed from memory while the window was open.
    effect.needPlay = true;
    effect.scale.set(scale);
    this.successes.add(effect);
    // After its end, the effect is in the pool again, so it mustn't be kept here.
    effect.showEffect(0, this.successY, this, depth, () => this.successes.delete(effect));
  }

  private dropModel(): void {
    this.model?.reset();
    this.model = null;
  }

  private dropSuccess(): void {
    for (const effect of this.successes) effect.reset();
    this.successes.clear();
  }
}

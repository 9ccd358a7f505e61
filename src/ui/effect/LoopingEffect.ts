import type { DisplayObject } from '#engine/display/DisplayObject';
import { Effect } from './Effect';

/** An animation that shows a state, and lets touches through. Its view switches it off when it leaves the stage. */
export class LoopingEffect {
  private effect: Effect | null = null;

  constructor(
    private readonly configId: number,
    private readonly parent: DisplayObject,
    private readonly place: { readonly x: number; readonly y: number; readonly scale?: number },
  ) {}

  get playing(): boolean {
    return this.effect !== null;
  }

  set playing(value: boolean) {
    if (value === this.playing) return;
    this.effect?.reset();
    this.effect = value ? Effect.createEffect(this.configId) : null;
    if (!this.effect) return;
    const { x, y, scale = 1 } = this.place;
    this.effect.touchEnabled = false;
    this.effect.scale.set(scale, scale);
    this.effect.showEffect(x, y, this.parent);
  }
}

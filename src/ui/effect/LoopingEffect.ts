import { Effect } from './Effect';

/**
 * An animation that is shown while a state lasts. To switch it on again has no effect. Its view has to switch it off
 * when it leaves the stage.
 */
export class LoopingEffect {
  private effect: Effect | null = null;

  constructor(
    private readonly configId: number,
    private readonly place: (effect: Effect) => void,
  ) {}

  set shown(value: boolean) {
    if (value === (this.effect !== null)) return;
    this.effect?.reset();
    this.effect = value ? Effect.createEffect(this.configId) : null;
    if (this.effect) this.place(this.effect);
  }
}

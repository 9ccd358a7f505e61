import { Effect } from './Effect';

/**
 * An animation that shows a state, however often its owner says the same. Its view switches it off when it leaves
 * the stage.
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

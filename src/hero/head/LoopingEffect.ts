import { Effect } from '#ui/effect/Effect';

/** An effect that its owner switches on and off, however often he says the same. */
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

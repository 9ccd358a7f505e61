import type { Point } from '#engine/display/DisplayObject';
import { Effect } from '#ui/effect/Effect';
import { ZhengbaPlayerCurveEffect } from './ZhengbaPlayerCurveEffect';

/** Several effects that fly at the same time. A callback tells when all of them have landed. */
export class ZhengbaPlayerNode {
  private readonly flights = new Set<ZhengbaPlayerCurveEffect>();
  private onLanded: (() => void) | null = null;

  /** Lets an effect fly from each start to its end. If one list is shorter, its first point is used for the rest. */
  play(effectId: number, starts: readonly Point[], ends: readonly Point[]): void {
    if (!starts.length || !ends.length) return;
    for (let at = 0; at < Math.max(starts.length, ends.length); at++) {
      const flight = ZhengbaPlayerCurveEffect.pop();
      flight.path = [starts[at] ?? starts[0], ends[at] ?? ends[0]].map(({ x, y }) => ({ x, y }));
      flight.onComplete = () => this.land(flight);
      flight.setEffect(Effect.createEffect(effectId));
      this.flights.add(flight);
      flight.play();
    }
  }

  setMoveCB<Params extends unknown[]>(callback: (...params: Params) => void, owner?: unknown, ...params: Params): void {
    this.onLanded = () => callback.apply(owner, params);
  }

  /** Removes the flying effects without calling back. */
  dispose(): void {
    for (const flight of this.flights) ZhengbaPlayerCurveEffect.push(flight);
    this.flights.clear();
    this.onLanded = null;
  }

  private land(flight: ZhengbaPlayerCurveEffect): void {
    const { onLanded } = this;
    this.flights.delete(flight);
    ZhengbaPlayerCurveEffect.push(flight);
    if (this.flights.size) return;
    this.onLanded = null;
    onLanded?.();
  }
}

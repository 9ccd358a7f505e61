import { Effect } from '#ui/effect/Effect';
import { FightManager } from '../data/FightManager';

export const FightEffect = {
  /** An effect that plays at the speed of the fight. It is left out unless its files have been loaded before. */
  createFightEffect(configId: number): Effect {
    const effect = Effect.createEffect(configId);
    effect.rateSource = FightManager.getInstance();
    return effect;
  },
};

import { Effect } from '#ui/effect/Effect';
import { FightManager } from '../data/FightManager';

export const FightEffect = {
  /** Makes an effect that plays at the speed of the fight. It is shown only if its files are loaded already. */
  createFightEffect(configId: number): Effect {
    const effect = Effect.createEffect(configId);
    effect.rateSource = FightManager.getInstance();
    return effect;
  },
};

import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';

/** The shortest time between two taps that request a step, in milliseconds. */
export const STEP_TAP_PAUSE = 300;

/**
 * Requests a hero's next star with the picked materials, or tells the player what he lacks. The next request waits for
 * the answer: on a slow line, a second tap would otherwise pay for a step that the player hasn't seen.
 */
export function sendStep(hero: HeroVo, talent: { talentId?: number } = {}): void {
  const heroes = HeroManager.getInstance();
  if (!heroes.checkHeroCanUpgradeStar(hero, true, true)) return;
  const { heroId, star } = hero;
  const order = attempt(EventName.HERO_UPGRADE_STAR_SEND, { heroId, ...talent });
  heroes.materials.lockUntilAnswered(
    order.until(EventName.HERO_UPGRADE_UPDATE, ({ data }) => data.heroId === heroId && data.value > star),
  );
}

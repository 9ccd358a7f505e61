import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';

/** Milliseconds between two taps that ask for a step. */
export const STEP_TAP_PAUSE = 300;

/**
 * Asks for his next star with the picked materials, or tells the player what he lacks. One step at a time: on a slow
 * line a second tap would pay for a step that the player hasn't seen.
 */
export function sendStep(hero: HeroVo, talent: { talentId?: number } = {}): void {
  if (!HeroManager.getInstance().checkHeroCanUpgradeStar(hero, true, true)) return;
  const { heroId, star } = hero;
  attempt(EventName.HERO_UPGRADE_STAR_SEND, { heroId, ...talent }).until(
    EventName.HERO_UPGRADE_UPDATE,
    ({ data }) => data.heroId === heroId && data.value > star,
  );
}

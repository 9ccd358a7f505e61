import { Manager } from '#core/state/Manager';

/** The buttons that a jump can have marked when the player gets to them. */
export const WeakGuideId = {
  /** In the menu of a building. */
  UPGRADE_BUILDING: 1,
  /** In the window that upgrades it. */
  UPGRADE_BUILDING2: 2,
  RECRUIT_SOLDIER: 3,
  SCIENCE_RESEARCH: 4,
  ALTAR: 5,
  HERO_UPGRADE_LEVEL: 6,
  HERO_UPGRADE_STAR: 7,
} as const;

/** Remembers what the last jump has sent the player to do. */
export class WeakGuideManager extends Manager {
  /** One of `WeakGuideId`; 0 for nothing. */
  weakGuideId = 0;

  /** Whether this is what he was sent for; a mark is shown once. */
  take(id: number): boolean {
    if (this.weakGuideId !== id) return false;
    this.weakGuideId = 0;
    return true;
  }
}

import { Manager } from '#core/state/Manager';

/** The buttons that can be marked after a jump, to show the player what to do. */
export const WeakGuideId = {
  /** The upgrade button in the menu of a building. */
  UPGRADE_BUILDING: 1,
  /** The upgrade button in the building's window. */
  UPGRADE_BUILDING2: 2,
  RECRUIT_SOLDIER: 3,
  SCIENCE_RESEARCH: 4,
  ALTAR: 5,
  HERO_UPGRADE_LEVEL: 6,
  HERO_UPGRADE_STAR: 7,
} as const;

/** Remembers which button has to be marked after the last jump. */
export class WeakGuideManager extends Manager {
  /** A `WeakGuideId`; 0 if no button has to be marked. */
  weakGuideId = 0;

  /** Returns true if this button has to be marked, and forgets it, so that it is marked only once. */
  take(id: number): boolean {
    if (this.weakGuideId !== id) return false;
    this.weakGuideId = 0;
    return true;
  }
}

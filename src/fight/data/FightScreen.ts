import type { Container } from '#engine/display/Container';
import type { FightVo } from './FightVo';

/** What the battle screen dispatches on itself. */
export const FightMapEvent = {
  /** With the share that has been loaded, 0 to 1. */
  LOAD_RES_PROGRESS: 'LOAD_RES_PROGRESS',
  /** All has been loaded, or can't be had. It may come from inside `create`. */
  READY: 'FIGHT_MAP_READY',
  /** With the fight: it is over, and no other follows on this screen. */
  PLAY_END: 'FIGHT_MAP_PLAY_END',
} as const;

/**
 * The battle screen, as the controller needs it. It is made once, and put on the scene layer for each battle. Where
 * another fight follows, it sends `MULTI_FIGHT_ENTER_NEXT` or `ENTER_NEXT_FIGHT` in place of its `PLAY_END`.
 */
export interface FightScreen extends Container {
  /** Loads what the fight needs. */
  create(fight: FightVo): void;
  play(): void;
  /** Stops whatever runs, the loading too, and tells nobody. It is called in any state, and more than once. */
  reset(): void;
}

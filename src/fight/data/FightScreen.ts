import type { Container } from '#engine/display/Container';
import type { FightVo } from './FightVo';

/** The events that the battle screen sends on itself. */
export const FightMapEvent = {
  /** The data is the share that has been loaded, 0 to 1. */
  LOAD_RES_PROGRESS: 'LOAD_RES_PROGRESS',
  /** Everything has been loaded or has failed to load. This may be sent during the call of `create`. */
  READY: 'FIGHT_MAP_READY',
  /** The fight is over, and no other follows on this screen. The data is the fight. */
  PLAY_END: 'FIGHT_MAP_PLAY_END',
} as const;

/**
 * The battle screen, as the controller needs it. It is made once, and put on the scene layer for each battle. If
 * another fight follows, it sends `MULTI_FIGHT_ENTER_NEXT` or `ENTER_NEXT_FIGHT` instead of `PLAY_END`.
 */
export interface FightScreen extends Container {
  /** Loads what the fight needs. */
  create(fight: FightVo): void;
  play(): void;
  /** Stops everything, also the loading, without sending events. It may be called in any state, and more than once. */
  reset(): void;
}

import { GameManager } from './GameManager';

/** Below 0 once it has passed. */
export const secondsUntil = (time: number) => time - Math.round(GameManager.getInstance().clientTime);

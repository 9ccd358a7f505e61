import { GameManager } from './GameManager';

/** The seconds until a time of the server's clock. Below 0 if it has passed. */
export const secondsUntil = (time: number) => time - Math.round(GameManager.getInstance().clientTime);

import { GameManager } from '#core/state/GameManager';

/** The time until the player may refresh a list again. Keep it in a manager, since a battle closes all windows. */
export class RefreshCooldown {
  /** When the cool-down ends, in the server's seconds. */
  end = 0;

  get isRunning(): boolean {
    return GameManager.getInstance().clientTime < this.end;
  }

  start(seconds: number): void {
    this.end = GameManager.getInstance().clientTime + seconds;
  }
}

import { GameManager } from '#core/state/GameManager';

/** Kept in a manager, since a battle closes all windows. */
export class RefreshCooldown {
  /** In the server's seconds. */
  end = 0;

  get isRunning(): boolean {
    return GameManager.getInstance().clientTime < this.end;
  }

  start(seconds: number): void {
    this.end = GameManager.getInstance().clientTime + seconds;
  }
}

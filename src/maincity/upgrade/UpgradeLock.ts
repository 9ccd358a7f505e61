import { single } from '#engine/base/single';
import { Message } from '#ui/message/Message';
import { MainCityManager } from '../city/MainCityManager';

const TEXT_WAIT = 1000798;

/**
 * Prevents the player from paying twice for an upgrade. No window owns this lock, since windows may close before the
 * answer has come.
 */
export class UpgradeLock {
  private readonly city = MainCityManager.getInstance();
  /** The building of the last upgrade for gold. */
  private buildId = 0;

  static getInstance(): UpgradeLock {
    return single(UpgradeLock);
  }

  /** Whether the server has answered the last upgrade for gold. If not, the player is asked to wait. */
  check(): boolean {
    const isOpen = this.city.getIsCanUpgrade();
    if (!isOpen) Message.say(TEXT_WAIT);
    return isOpen;
  }

  /** Like `check`, but an upgrade of another building doesn't count. */
  checkFor(buildId: number): boolean {
    return buildId !== this.buildId || this.check();
  }

  /**
   * Closes the lock, and returns a function that opens it again. Call that when the upgrade has succeeded or failed,
   * and not after a fixed time, since the answer may take long.
   */
  shut(buildId: number): () => void {
    this.buildId = buildId;
    this.city.setIsCanUpgrade(false);
    return () => this.city.setIsCanUpgrade(true);
  }
}

import { single } from '#engine/base/single';
import { Message } from '#ui/message/Message';
import { MainCityManager } from '../city/MainCityManager';

const TEXT_WAIT = 1000798;

/** Keeps a hasty player from paying twice. It belongs to no window: those close while the answer is on its way. */
export class UpgradeLock {
  private readonly city = MainCityManager.getInstance();

  static getInstance(): UpgradeLock {
    return single(UpgradeLock);
  }

  /** Whether the last upgrade for gold has had its answer; if not, the player is asked to wait. */
  check(): boolean {
    const isOpen = this.city.getIsCanUpgrade();
    if (!isOpen) Message.say(TEXT_WAIT);
    return isOpen;
  }

  /** Gives what opens it again, for when the upgrade has succeeded or failed: by the clock it could still be under way. */
  shut(): () => void {
    this.city.setIsCanUpgrade(false);
    return () => this.city.setIsCanUpgrade(true);
  }
}

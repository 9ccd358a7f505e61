import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { Message } from '#ui/message/Message';
import { MainCityManager } from '../city/MainCityManager';

const TEXT_WAIT = 1000798;
/** An answer may get lost. */
const PATIENCE = 3000;

/** Keeps a hasty player from paying twice. It belongs to no window: those close while the answer is on its way. */
export class UpgradeLock {
  private readonly city = MainCityManager.getInstance();
  private release = 0;

  static getInstance(): UpgradeLock {
    return single(UpgradeLock);
  }

  /** Whether the last upgrade for gold has had its answer; if not, the player is asked to wait. */
  check(): boolean {
    const isOpen = this.city.getIsCanUpgrade();
    if (!isOpen) Message.say(TEXT_WAIT);
    return isOpen;
  }

  /** Gives what opens it again early, unless it has been shut anew by then. */
  shut(): () => void {
    const clock = Clock.getInstance();
    const open = () => this.release === release && this.city.setIsCanUpgrade(true);
    const release: number = clock.setTimeout(open, this, PATIENCE);
    this.release = release;
    this.city.setIsCanUpgrade(false);
    return open;
  }
}

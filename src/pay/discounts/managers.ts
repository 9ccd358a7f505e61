import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { SystemIconID } from '#core/const/SystemIconID';
import { TimeUtil } from '#core/date/TimeUtil';
import { type Pack, soldOutLast } from '../pack/packs';
import { DiscountManager } from './DiscountManager';
import { DAILY, MONTHLY, NEW_PLAYER, NEW_SERVER, WEEKLY } from './offers';

/** The end of the period: the server replaces the packs at midnight in its own time zone. */
const comingMidnight = () => TimeUtil.getZeroTimeToday() + TimeUtil.DAY_SECOND;

export class NewPlayerDiscountManager extends DiscountManager {
  constructor() {
    super(NEW_PLAYER);
  }

  override get endTime(): number {
    return comingMidnight();
  }

  /** Whether the offer has a page in a hall, to which its icon on the main screen can lead. */
  get isListed(): boolean {
    return CampaignHallManager.getInstance().getCampaignHallVo(this.offer.entry) !== null;
  }

  protected override showDot(): void {
    super.showDot();
    CampaignHallManager.getInstance().dots.set(SystemIconID.OVER_BALANCE_GIFT, this.hasDot);
  }
}

export class WeeklyDiscountManager extends DiscountManager {
  constructor() {
    super(WEEKLY);
  }
}

export class MonthlyLimitManager extends DiscountManager {
  constructor() {
    super(MONTHLY);
  }

  protected override compare(a: Pack, b: Pack): number {
    return soldOutLast(a, b);
  }
}

export class NewServerDiscountManager extends DiscountManager {
  constructor() {
    super(NEW_SERVER);
  }
}

export class DayDiscountManager extends DiscountManager {
  /** True until the player has opened the page after the login. */
  private isFirst = true;

  constructor() {
    super(DAILY);
  }

  override get endTime(): number {
    return comingMidnight();
  }

  see(): void {
    this.isFirst = false;
    this.showDot();
  }

  protected override get hasDot(): boolean {
    return this.isFirst && this.checkHasDiscountCanBuy();
  }
}

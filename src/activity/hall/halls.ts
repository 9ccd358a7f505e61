import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { CampaignHallManager } from './CampaignHallManager';
import type { CampaignHallVo } from './CampaignHallVo';
import { HallWindow } from './HallWindow';

const { DAYPAY, ADDPAY, MONTH_CARD, SEVENPAY, LOTTERYDRAW, LIMIT } = CampaignType;
const FESTIVE = {
  decoration: 'activity_json.activity_lanterns_png',
  key: 'skinType',
  paid: [MONTH_CARD],
  holdsDayPay: true,
} as const;

export class CampaignHallView extends HallWindow {
  constructor() {
    const decoration = 'activity_json.activity_blossoms_png';
    super({ type: HallType.CAMPAIGN, title: 53, decoration, key: 'id', paid: [DAYPAY, ADDPAY] });
  }
}

export class WelfareHallView extends HallWindow {
  constructor() {
    super({ ...FESTIVE, type: HallType.WELFARE, title: 67, key: 'id' });
  }
}

export class KingdomCelebrationView extends HallWindow {
  constructor() {
    super({ ...FESTIVE, type: HallType.KINGDOM_CELEBRATION, title: 375 });
  }
}

export class SeasonActivityView extends HallWindow {
  constructor() {
    super({ ...FESTIVE, type: HallType.SEASON_ACTIVITY, title: 396 });
  }
}

export class FundActvityView extends HallWindow {
  constructor() {
    super({ ...FESTIVE, type: HallType.FUND_ACTIVITY, title: 370 });
  }
}

/**
 * The hall for a new server. The event that opens it names a place in the strip, and not an entry's id. Its limited
 * offers are marked until the player has seen them.
 */
export class OpenServerActivityView extends HallWindow {
  private gHasSeenLimit?: boolean;

  constructor() {
    const decoration = 'activity_json.activity_riches_png';
    super({
      type: HallType.OPEN_SERVER_ACTIVITY,
      title: 99,
      decoration,
      key: 'id',
      paid: [DAYPAY, SEVENPAY, LOTTERYDRAW],
    });
  }

  override deActive(): void {
    // The mark is shown only once, even if the player leaves without looking at the offers.
    this.gHasSeenLimit ||= CampaignHallManager.getInstance().getCampaignHallVo(LIMIT) !== null;
    super.deActive();
  }

  /** The hall runs for a few days only, so its pages needn't be kept. */
  override GC(): void {
    if (!this.isPop) this.gPages.clear();
  }

  protected override findWanted(entries: readonly CampaignHallVo[], place: number): CampaignHallVo | undefined {
    return entries[place - 1];
  }

  protected override hasDot(entry: CampaignHallVo): boolean {
    return entry.skinType === LIMIT ? !this.gHasSeenLimit : super.hasDot(entry);
  }

  protected override choose(entry: CampaignHallVo): void {
    if (entry.skinType === LIMIT) this.gHasSeenLimit = true;
    super.choose(entry);
  }
}

import { EventName } from '#core/bus/EventName';
import { CampaignType } from '#core/const/CampaignType';
import { GameManager } from '#core/state/GameManager';
import { BaseHallTabView } from '../hall/BaseHallTabView';

/** A page in the season's hall. When its activity ends while it is visible, the hall closes. */
export abstract class SeasonPage extends BaseHallTabView {
  constructor(skinName?: string) {
    super(skinName, true);
  }

  /** In the server's seconds. */
  protected abstract get endTime(): number;

  override get surplusTime(): number {
    return Math.max(0, this.endTime - GameManager.getInstance().serverSec);
  }

  protected override onCoolTimeHandler(): void {
    super.onCoolTimeHandler();
    if (!this.surplusTime) this.appDispatcher(EventName.CLOSE_SEASON_ACTIVITY_PANEL);
  }

  protected goToShop(): void {
    this.appDispatcher(EventName.CLOSE_SEASON_ACTIVITY_PANEL);
    this.appDispatcher(EventName.OPEN_SEASON_ACTIVITY_PANEL, CampaignType.SEASON_PREFERENCE);
  }
}

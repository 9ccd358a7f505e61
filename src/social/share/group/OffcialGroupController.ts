/*
 * Stores the group number whenever the server sends it, and has the campaign hall renew its list
 * if the group has thereby appeared or gone.
 */
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { Controller } from '#core/bus/Controller';
import { M_OFFICIAL_GROUP } from '../messages';
import { OffcialGroupManager } from './OffcialGroupManager';

export class OffcialGroupController extends Controller {
  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_OFFICIAL_GROUP, (message) => {
      const group = OffcialGroupManager.getInstance();
      // Must be read before initGroupNum replaces the number. A change from one number to another
      // gives true both times and leaves the hall's list alone.
      const wasListed = group.isShowOffcial();
      group.initGroupNum(message);
      if (wasListed !== group.isShowOffcial()) CampaignHallManager.getInstance().listChanged();
    });
  }
}

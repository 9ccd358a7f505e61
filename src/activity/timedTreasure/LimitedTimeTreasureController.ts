/*
 * Connects the two treasure messages from the server to the manager and the reward window. The
 * pack list comes with the configuration message and stays in the manager. The purchase message
 * carries just an id, so the prizes to show are looked up in that list.
 */
import { Controller } from '#core/bus/Controller';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { LimitedTimeTreasureManager } from './LimitedTimeTreasureManager';
import { M_LIMITED_TIME_TREASURE_BUY, M_LIMITED_TIME_TREASURE_CFG } from './messages';

const manager = () => LimitedTimeTreasureManager.getInstance();

export class LimitedTimeTreasureController extends Controller {
  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_LIMITED_TIME_TREASURE_CFG, (message) => manager().initLimitedTimeTreasureCfg(message));
    this.socket.addMsgListener(M_LIMITED_TIME_TREASURE_BUY, this.onLimitedTimeTreasureBuyMsgHandler, this);
  }

  private onLimitedTimeTreasureBuyMsgHandler({ id }: M_LIMITED_TIME_TREASURE_BUY): void {
    const pack = manager().limitedTimeTreasureList.find((pack) => pack.id === id.value);
    // An id that isn't in the list gives an empty list of prizes, not an error.
    GetRewardTipsPanel.show(pack?.itemList ?? []);
  }
}

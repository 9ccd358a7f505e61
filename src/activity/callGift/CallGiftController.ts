/*
 * Passes the server's call gift messages to `CallGiftManager` and shows the outcome of a claim.
 * The config has to come before the progress, because the manager updates only rewards it already
 * knows and passes over other ids.
 */
import { Controller } from '#core/bus/Controller';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { CallGiftManager } from './CallGiftManager';
import { M_CALL_GIFT_CFG, M_CALL_GIFT_GET, M_CALL_GIFT_INFO, M_CALL_GIFT_UPDATE } from './messages';

const manager = () => CallGiftManager.getInstance();

export class CallGiftController extends Controller {
  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(M_CALL_GIFT_CFG, (message) => manager().initCallGiftCfg(message));
    socket.addMsgListener(M_CALL_GIFT_INFO, (message) => manager().refreshCallGiftInfo(message));
    socket.addMsgListener(M_CALL_GIFT_UPDATE, (message) => manager().refreshCallGiftInfo(message));
    socket.addMsgListener(M_CALL_GIFT_GET, this.onCallGiftGetMsgHandler, this);
  }

  /**
   * The awards shown are looked up in the config by the answer's id; an unknown id gives an empty
   * list.
   */
  private onCallGiftGetMsgHandler({ errCode, id }: M_CALL_GIFT_GET): void {
    if (errCode) Message.say(errCode);
    else GetRewardTipsPanel.show(manager().getCallGiftVo(id.value)?.awardList ?? []);
  }
}

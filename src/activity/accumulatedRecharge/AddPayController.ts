/*
 * Links the payment event to the socket: a claim goes out with the tier's id, and the server's two
 * messages go to `AddPayManager`, from which the page reads.
 */
import { EventName } from '#core/bus/EventName';
import { TargetController } from '../shared/targets/TargetController';
import { AddPayManager } from './AddPayManager';
import { C_ADD_PAY_GET_AWARD, M_ADD_PAY_CFG, M_ADD_PAY_INFO } from './messages';

export class AddPayController extends TargetController {
  override init(): void {
    const { socket } = this;
    const manager = AddPayManager.getInstance();
    this.onClaim(EventName.GET_ADD_PAY_AWARD, manager, (id) => socket.request(C_ADD_PAY_GET_AWARD, { id }));
    // The handlers are passed unbound and write to `this`, hence the manager as the last argument.
    socket.addMsgListener(M_ADD_PAY_CFG, manager.parseCfgMsg, manager);
    socket.addMsgListener(M_ADD_PAY_INFO, manager.parseAwardInfoMsg, manager);
  }
}

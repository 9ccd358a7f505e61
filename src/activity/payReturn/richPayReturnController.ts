/*
 * Hands the server's pay return message to the manager, which stores it and has the page redrawn.
 */
import { Controller } from '#core/bus/Controller';
import { AA_PAY_RETURN_INFO } from './messages';
import { richPayReturnManager } from './richPayReturnManager';

export class richPayReturnController extends Controller {
  override registerMsgHandler(): void {
    this.socket.addMsgListener(AA_PAY_RETURN_INFO, (message) =>
      richPayReturnManager.getInstance().onPayReturnHandler(message),
    );
  }
}

import { Controller } from '#core/bus/Controller';
import { M_SYSTEM_ERROR } from '#core/wire/messages';
import { Message } from '#ui/message/Message';

/** Tells the player why the server has refused a command. */
export class SystemErrorController extends Controller {
  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_SYSTEM_ERROR, this.onRefusal, this);
  }

  private onRefusal({ textId }: M_SYSTEM_ERROR): void {
    Message.say(textId);
  }
}

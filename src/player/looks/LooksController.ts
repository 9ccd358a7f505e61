/*
 * Connects the server's messages about looks with the state in RoleMsgManager. An incoming message
 * goes to the wardrobe of its kind, which changes and then sends the events that views listen to.
 * The two request methods send a command and wait for the matching reply. Title events also start
 * or stop a timer that checks whether the title in use has run out.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { Timer } from '#core/time/Timer';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { RoleManager } from '../role/RoleManager';
import { C_UPDATE_AVATAR, LOOK_KINDS, LOOK_WIRE, type LookKind, M_UPDATE_AVATAR } from './messages';
import { RoleMsgManager } from './RoleMsgManager';

const looks = () => RoleMsgManager.getInstance();

export class LooksController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_ROLE_CHANGE_HEAD_VIEW, ({ data }) =>
      PopPanelManager.creatPanel('roleMessage.MainRoleChangHeadView')?.showPanel(data ?? 0),
    );
    this.addEventListener(EventName.CHANGE_TITLE_SUCCESS, this.watchTitle, this);
    // This event may also bring a new end for the current title.
    this.addEventListener(EventName.UPDATE_TITLE, this.watchTitle, this);
  }

  override registerMsgHandler(): void {
    // One loop is enough for the five kinds, because the keys of `LOOK_WIRE` are also the names of
    // the wardrobes in RoleMsgManager.
    for (const kind of LOOK_KINDS) {
      const { Info, Switched, Gained } = LOOK_WIRE[kind];
      this.socket.addMsgListener(Info, (message) => looks()[kind].updateInfo(message));
      this.socket.addMsgListener(Switched, ({ id }) => looks()[kind].use(id.value));
      this.socket.addMsgListener(Gained, ({ look }) => looks()[kind].gain(look));
    }
    this.socket.addMsgListener(M_UPDATE_AVATAR, ({ headId }) => {
      // Stored before the event is sent, so that listeners already find the new id.
      RoleManager.selfPlayerVo.headId = headId;
      this.dispatcherEvent(EventName.CHANG_HEAD_SUCCESS);
    });
  }

  override clear(): void {
    Timer.remove(this, this.checkTitle);
  }

  requestUpdateAvatar(headId: number): Attempt<unknown> {
    return attempt(C_UPDATE_AVATAR, { headId }).until(M_UPDATE_AVATAR);
  }

  /**
   * This leaves the wardrobe as it is. The look in use changes when the `Switched` message reaches
   * the listener above.
   */
  requestWear(kind: LookKind, id: number): Attempt<unknown> {
    return attempt(LOOK_WIRE[kind].Switch, { id }).until(LOOK_WIRE[kind].Switched);
  }

  private watchTitle(): void {
    // Title events can come in pairs, as `updateInfo` sends both. Removing first keeps it to one
    // timer, and stops it for a title without an end.
    Timer.remove(this, this.checkTitle);
    if (looks().getDressTitle()?.expireDate) Timer.add(1, 0, this, this.checkTitle);
  }

  /**
   * When this takes off a title, the switch event leads back to `watchTitle`, which then decides
   * about the timer anew.
   */
  private checkTitle(): void {
    looks().updateTitleTime();
  }
}

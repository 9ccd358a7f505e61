/*
 * Links the expedition events of the client to the socket. In one direction, events from the
 * windows open panels or become requests. In the other, server messages are first stored in
 * `ExpeditionManager` and then announced by events, so that listeners which read the manager find
 * the new state. The first list is requested at game start, and later refreshes are answered by
 * the same message type.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt, attemptFreely } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { ExpeditionStatus } from './ExpeditionConst';
import { ExpeditionManager } from './ExpeditionManager';
import * as wire from './messages';

export class ExpeditionController extends Controller {
  private readonly manager = ExpeditionManager.getInstance();

  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.OPEN_EXPEDITION_PANEL, () => {
      if (mayUse(SystemIconID.EXPEDITION)) PopPanelManager.creatPanel('expedition.ExpeditionPanel')?.open();
    });
    this.addEventListener(EventName.OPEN_EXPEDITION_DISPATCH_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('expedition.ExpeditionDispatchPanel')?.open(data),
    );
    // The player may have closed the window by the time the rewards come.
    this.addEventListener(EventName.SHOW_EXPEDITION_REWARD, ({ data }) => GetRewardTipsPanel.show(data));
    this.addEventListener(EventName.REQUEST_EXPEDITION_DISPATCH, ({ data: { id, heroIdArray, heroCardTidArr } }) =>
      socket.request(wire.C_EXPEDITION_DISPATCH, {
        id,
        heroIdArray: [...heroIdArray],
        heroCardTidArr: [...heroCardTidArr],
      }),
    );
    this.addEventListener(EventName.REQUEST_EXPEDITION_SPEED_UP, ({ data: id }) =>
      socket.request(wire.C_EXPEDITION_SPEED_UP, { id }),
    );
    this.addEventListener(EventName.REQUEST_EXPEDITION_RECEIVE, ({ data: id }) =>
      socket.request(wire.C_EXPEDITION_RECEIVE, { id }),
    );
    // The wire carries the wanted state as a number, so true is sent as 1 and false as 0. It is
    // the state after the change, not the present one.
    this.addEventListener(EventName.REQUEST_EXPEDITION_LOCK, ({ data: { id, isLock } }) =>
      socket.request(wire.C_EXPEDITION_LOCK, { id, isLock: Number(isLock) }),
    );
    this.addEventListener(EventName.REQUEST_EXPEDITION_LIST_REFRESH, () =>
      attempt(wire.C_EXPEDITION_REFRESH).until(wire.M_EXPEDITION_INIT),
    );
    this.addEventListener(EventName.REQUEST_EXPEDITION_OPEN_BOX, () =>
      attempt(wire.C_EXPEDITION_OPEN_BOX).until(wire.M_EXPEDITION_BOX),
    );
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    // The manager announces the list itself. The box and the refresh count come with the same
    // message but have their own listeners, so they are announced here.
    socket.addMsgListener(wire.M_EXPEDITION_INIT, (message) => {
      manager.initExpeditionVoList(message);
      this.dispatcherEvent(EventName.UPDATE_EXPEDITION_BOX);
      this.dispatcherEvent(EventName.UPDATE_EXPEDITION_REFRESH_COUNT);
    });
    socket.addMsgListener(wire.M_EXPEDITION_UPDATE, (message) => {
      manager.updateExpeditionVoList(message);
      // The message is searched and not the manager's list, because the manager has already
      // removed received expeditions from it.
      if (message.expeditionVoArray.some(({ status }) => status.value === ExpeditionStatus.HAS_RECEIVED))
        this.dispatcherEvent(EventName.SHOW_EXPEDITION_SOCRE_ANIMATION);
    });
    socket.addMsgListener(wire.M_EXPEDITION_BOX, ({ boxId }) => {
      // The id must be stored first: both the bubble and the listeners of the event read the
      // current box from the manager.
      manager.boxId = boxId.value;
      manager.updateBubble();
      this.dispatcherEvent(EventName.UPDATE_EXPEDITION_BOX);
    });
  }

  /**
   * The score listener keeps the bubble right between messages, since a higher score alone can
   * make the current box ready to open.
   */
  override gameStartCallBack(): void {
    // The player's record is new after each login, so it is listened to here.
    RoleManager.selfPlayerVo.addEventListener(SelfPlayerVo.EXPEDITION_SCORE, this.manager.updateBubble, this.manager);
    // `M_EXPEDITION_INIT` also answers a refresh. The attempt claims the answer for this request, so that a refresh
    // that is still waiting doesn't take it.
    attemptFreely(wire.C_EXPEDITION_INIT).until(wire.M_EXPEDITION_INIT);
  }
}

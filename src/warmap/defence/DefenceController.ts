/*
 * Sends the commands about helping allies and keeps the warnings, the armies on a wall and an
 * army's details in the warfare manager. For the latter two, the manager is filled first and an
 * event then tells the windows to read it. The commands for sending, recalling and asking for help
 * share one answer, so `onResult` tells them apart by the command's number. An accepted recall
 * leads to a new request for the city, which refreshes the open list.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import type { CommandClass } from '#core/wire/BaseCmd';
import { escapeMarkup } from '#engine/text/markup';
import { whenFree } from '#guide/tutorial/popUps';
import { PropVo } from '#items/prop/PropVo';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WarfareManager } from '../army/WarfareManager';
import { M_QUEUE_DELETE_WARING, M_QUEUE_UPDATE_WARING } from '../warning/messages';
import { CoDefenseVo, toDeployDetailHero } from './CoDefenseVo';
import {
  C_CO_DEFENSE_CHAT,
  C_CO_DEFENSE_DATA,
  C_CO_DEFENSE_FORCE_RETURN,
  C_CO_DEFENSE_GO,
  C_CO_DEFENSE_RETURN,
  C_DEPLOY_DETAIL,
  C_MAP_ATTACKED_COMPENSATE_GET,
  M_CO_DEFENSE_DATA,
  M_CO_DEFENSE_ERROR_CODE,
  M_CO_DEFENSE_MY_DATA,
  M_DEPLOY_DETAIL,
  M_MAP_ATTACKED_COMPENSATE_GET,
  M_MAP_ATTACKED_COMPENSATE_PANEL,
} from './messages';

const TEXT_CALLED_HOME = 59097;
const TEXT_HELP_ASKED = 32226;

/** Several commands have the same answer, which names the command. */
const answers =
  ({ CMD }: CommandClass) =>
  ({ protocolId }: M_CO_DEFENSE_ERROR_CODE) =>
    protocolId === CMD;

/** Warnings of attacks, the allies' help, and what a player gets for an attack that he has suffered. */
export class DefenceController extends Controller {
  private readonly warfare = WarfareManager.getInstance();

  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.CO_DEFENSE_GO, ({ data }) =>
      attempt(C_CO_DEFENSE_GO, data).until(M_CO_DEFENSE_ERROR_CODE, answers(C_CO_DEFENSE_GO)),
    );
    // This event's data is just the army's number. The forced return below needs the army's player
    // as well, so its data is passed on whole.
    this.addEventListener(EventName.CO_DEFENSE_RETURN, ({ data: embattleId }) =>
      attempt(C_CO_DEFENSE_RETURN, { embattleId }).until(M_CO_DEFENSE_ERROR_CODE, answers(C_CO_DEFENSE_RETURN)),
    );
    this.addEventListener(EventName.CO_DEFENSE_FORCE_RETURN, ({ data }) =>
      attempt(C_CO_DEFENSE_FORCE_RETURN, data).until(M_CO_DEFENSE_ERROR_CODE, answers(C_CO_DEFENSE_FORCE_RETURN)),
    );
    this.addEventListener(EventName.CO_DEFENSE_CHAT, () =>
      attempt(C_CO_DEFENSE_CHAT).until(M_CO_DEFENSE_ERROR_CODE, answers(C_CO_DEFENSE_CHAT)),
    );
    // This command has an answer of its own, so no check of the command's number is needed.
    this.addEventListener(EventName.GET_DEPLOY_DETAIL, ({ data }) =>
      attempt(C_DEPLOY_DETAIL, data).until(M_DEPLOY_DETAIL),
    );
    this.addEventListener(EventName.MAP_ATTACKED_COMPENSATE_GET, () => socket.request(C_MAP_ATTACKED_COMPENSATE_GET));
    this.addEventListener(EventName.OPEN_CO_DEFENSE_ARMY_PANEL, ({ data }) => {
      // The window is shown before the request, since `showPanel` notes the owner whose answer it
      // will accept and clears the armies of the last one.
      PopPanelManager.creatPanel('warMap.CoDefenseArmyPanel')?.showPanel(data);
      this.requestCoDefenseData(data);
    });
    // After a reconnection, the server lists only the attackers that are still on their way. So all old warnings are
    // removed before that.
    this.addEventListener(EventName.SOCKET_CLOSE, () =>
      this.warfare.deleteWarnings(this.warfare.warningList.map(({ id }) => id)),
    );
  }

  override registerMsgHandler(): void {
    const { socket, warfare } = this;
    socket.addMsgListener(M_QUEUE_UPDATE_WARING, ({ list }) => warfare.updateWarnings(list));
    socket.addMsgListener(M_QUEUE_DELETE_WARING, ({ list }) => warfare.deleteWarnings(list));
    socket.addMsgListener(M_CO_DEFENSE_MY_DATA, ({ list }) => {
      warfare.myCoDefenseList = list;
    });
    socket.addMsgListener(M_CO_DEFENSE_DATA, (city) => {
      // Must come before the event, because the list of armies reads the city from the manager and
      // not from the event.
      warfare.coDefenseData = new CoDefenseVo(city);
      this.dispatcherEvent(EventName.CO_DEFENSE_DATA_UPDATE);
    });
    socket.addMsgListener(M_CO_DEFENSE_ERROR_CODE, this.onResult, this);
    socket.addMsgListener(M_DEPLOY_DETAIL, ({ heroList }) => {
      // Replaces the army that was shown before. The event then opens the window, which relies on
      // this being done.
      warfare.deployDetailVo = { heroList: heroList.map(toDeployDetailHero) };
      this.dispatcherEvent(EventName.DEPLOY_DETAIL_UPDATE);
    });
    socket.addMsgListener(M_MAP_ATTACKED_COMPENSATE_PANEL, this.onCompensation, this);
    socket.addMsgListener(M_MAP_ATTACKED_COMPENSATE_GET, ({ errorCode }) => Message.say(errorCode));
  }

  requestCoDefenseData(playerId: string): void {
    this.socket.request(C_CO_DEFENSE_DATA, { playerId });
  }

  private onResult({ errorCode, protocolId, paramList }: M_CO_DEFENSE_ERROR_CODE): void {
    const { coDefenseData } = this.warfare;
    // An `errorCode` of 0 means success and leads to the branches below. The parameters are
    // escaped, so that a character such as `<` in one of them is shown as text and not read as
    // markup.
    if (errorCode) Message.say(errorCode, ...paramList.map(escapeMarkup));
    else if (protocolId === C_CO_DEFENSE_CHAT.CMD) Message.say(TEXT_HELP_ASKED);
    else if (protocolId === C_CO_DEFENSE_GO.CMD) {
      // The army is on its way, so the list from which it was sent is closed before others hear of
      // the success.
      PopPanelManager.closePanel('warMap.CoDefenseArmyPanel');
      this.dispatcherEvent(EventName.CO_DEFENSE_GO_SUCCESS);
    } else if (protocolId === C_CO_DEFENSE_RETURN.CMD || protocolId === C_CO_DEFENSE_FORCE_RETURN.CMD) {
      // Both kinds of recall refresh the list, but only the ordinary one is confirmed with a
      // message.
      if (protocolId === C_CO_DEFENSE_RETURN.CMD) Message.say(TEXT_CALLED_HOME);
      // The answer doesn't name the city, so the one received last is asked for again. If none has
      // been received, there is nothing to refresh.
      if (coDefenseData) this.requestCoDefenseData(coDefenseData.playerId);
    }
  }

  /**
   * Puts entries of the same item together, in the order of their first appearance. Two entries
   * for one `tid` with counts 2 and 3 become one item with 5. The expiry and the binding come from
   * the first of them.
   */
  private onCompensation({ list }: M_MAP_ATTACKED_COMPENSATE_PANEL): void {
    const items = new Map<number, PropVo>();
    for (const { tid, count, overTime, isBind } of list) {
      const item =
        items.get(tid) ?? Object.assign(new PropVo(), { tid, count: 0, overTime, isBind: isBind.value === 1 });
      item.count += count;
      items.set(tid, item);
    }
    // The items are summed now, but the window waits until the player can be shown one.
    whenFree(() => this.dispatcherEvent(EventName.OPEN_MAP_ATTACKED_COMPENSATE_VIEW, [...items.values()]));
  }
}

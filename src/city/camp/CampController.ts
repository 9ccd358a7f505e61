/*
 * Connects the barracks' windows, their data and the server. Bus events become requests or open
 * windows. Answers go the other way: onList and onUpdate first write them into the CampInfoVo
 * objects, then announce tells the rest of the game. The whole list is requested at the start of
 * the game, and later messages update single barracks.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { attemptFreely } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { buildingQuestions } from '#ui/cost/buildingQuestions';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CampInfoVo } from './CampInfoVo';
import { CampManager } from './CampManager';
import { CampQueueStatus } from './CampQueueStatus';
import {
  C_CAMP_BUY,
  C_CAMP_CANCEL,
  C_CAMP_FILL_HEROES,
  C_CAMP_LIST,
  C_CAMP_RECRUIT,
  C_CAMP_SPEED,
  C_CAMP_UNLOCK,
  CampChange,
  M_CAMP_BUY,
  M_CAMP_FILL_HEROES,
  M_CAMP_LIST,
  M_RECRUIT_UPDATE,
} from './messages';

const TEXT_UNKNOWN_QUEUE = 1000011;
const SPEED_WINDOW = 'camp.CampAddSpeedViewNew';

export class CampController extends Controller {
  private readonly camps = CampManager.getInstance();

  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.SEND_CAMPQUEUE_ACTION, ({ data }) => socket.request(C_CAMP_RECRUIT, data));
    this.addEventListener(EventName.SEND_CAMPQUEUE_UNLOCK, ({ data }) => socket.request(C_CAMP_UNLOCK, data));
    this.addEventListener(EventName.SEND_CAMP_BUY_SOLDIERS, ({ data }) => socket.request(C_CAMP_BUY, data));
    this.addEventListener(EventName.SEND_CAMPQUEUE_ADDSPEED, ({ data: { buildId, id, TID, count } }) =>
      socket.request(C_CAMP_SPEED, { buildId, queueId: id, tid: TID, count }),
    );
    // Unlike the requests above, this one is tracked as an attempt, which ends when the server's
    // answer to it arrives.
    this.addEventListener(EventName.SEND_CAMP_ADDSOLDIERTOHERO, ({ data: { type, heroList } }) =>
      attemptFreely(C_CAMP_FILL_HEROES, { type, heroList: [...heroList] }).until(M_CAMP_FILL_HEROES),
    );
    // Without a building the event means MainCityMapId.CAMP. The view opens only if the function
    // belonging to the building may be used.
    this.addEventListener(EventName.OPEN_CAMP_VIEW, ({ data: buildId = MainCityMapId.CAMP }) => {
      if (mayUse(buildingQuestions.functionOf(buildId))) PopPanelManager.creatPanel('camp.CampView')?.open(buildId);
    });
    this.addEventListener(EventName.OPEN_CAMP_RECRUIT_SOLDIERS_TIP, ({ data }) =>
      PopPanelManager.creatPanel('camp.CampRecruitSoldiersTip')?.open(data),
    );
    // An event without a queue is ignored, since the window can't show anything without an order.
    this.addEventListener(EventName.OPEN_CAMPADDSPEED_VIEW_NEW, ({ data: { queueVo } }) => {
      if (queueVo) PopPanelManager.creatPanel(SPEED_WINDOW)?.showPanel(queueVo);
    });
    this.addEventListener(EventName.CLOSE_CAMPADDSPEED_VIEW_NEW, () => PopPanelManager.closePanel(SPEED_WINDOW));
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(M_CAMP_LIST, this.onList, this);
    socket.addMsgListener(M_RECRUIT_UPDATE, this.onUpdate, this);
    socket.addMsgListener(M_CAMP_BUY, () => this.dispatcherEvent(EventName.RECRUIT_GOLD_BUY_SUCCESS));
    socket.addMsgListener(M_CAMP_FILL_HEROES, ({ type }) =>
      this.dispatcherEvent(EventName.ADD_SOLDIER_TO_HERO_UPDATE, type),
    );
  }

  override gameStartCallBack(): void {
    this.socket.request(C_CAMP_LIST);
  }

  /**
   * Called directly by CampHeroItem, not through a bus event as the other requests are.
   */
  sendRecruitCanel(buildId: number, queueId: number): void {
    this.socket.request(C_CAMP_CANCEL, { buildId, queueId });
  }

  private onList({ campList }: M_CAMP_LIST): void {
    for (const entry of campList) {
      // False means that a queue is missing from the client's table. The player is told, but the
      // barracks is still announced with the queues that are known.
      if (!this.camps.setCamp(entry)) Message.say(TEXT_UNKNOWN_QUEUE);
      this.announce(this.camps.getCampInfoVoByBuildId(entry.buildId.value), CampChange.OTHER);
    }
    // Sent once after the loop, so that listeners find all barracks of the message up to date.
    this.dispatcherEvent(EventName.CAMP_LIST_DATA_UPDATE, CampChange.OTHER);
  }

  private onUpdate(message: M_RECRUIT_UPDATE): void {
    const camp = this.camps.getCampInfoVoByBuildId(message.buildId.value);
    if (!camp) {
      // The server has sent a new barracks, whose queues only come with the whole list.
      this.socket.request(C_CAMP_LIST);
      return;
    }
    // Must come before announce, which reads the status and times of the queues.
    camp.updateBy22018(message);
    this.announce(camp, message.type.value);
    this.dispatcherEvent(EventName.CAMP_LIST_DATA_UPDATE, message.type.value);
  }

  private announce(camp: CampInfoVo | null, change: number): void {
    // The lookup in onList may find no barracks, and then there is nothing to announce.
    if (!camp) return;
    const { buildId } = camp;
    // Only running orders count as work. If there are none, the empty list is sent all the same,
    // which tells listeners that the building is idle.
    const work = camp.campQueueArr
      .filter(({ status }) => status === CampQueueStatus.RECRUITING)
      .map(({ id, startTime, endTime }) => ({ id: buildId, queueId: id, isWoorking: true, startTime, endTime }));
    camp.dispatchEventWith(CampInfoVo.CAMP_INFO_CHANGE, false, change);
    GameDispatcher.send(EventName.BUILD_WORK_UPDATE, { [buildId]: work });
    // Ends the attempts of CampHeroItem and CampJob, which wait for this event with their own
    // building's id. They may read the queue then, as its data is already new.
    GameDispatcher.send(EventName.CAMP_DATA_UPDATE, buildId);
  }
}

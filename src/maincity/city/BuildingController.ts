/*
 * Connects the records in `MainCityManager` with the server, the event bus and the queue manager.
 * Events on the bus become commands, while the server's messages are written into the city, which
 * then sends its own change events. An order to build, upgrade or hire changes no record here; the
 * records change when the server's message comes in. Buildings and their queues arrive separately,
 * so the queue handlers join them by `queueID`.
 */
import { QueueManager } from '#city/queue/QueueManager';
import type { QueueVo } from '#city/queue/QueueVo';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { MoneyId } from '#core/money/MoneyId';
import { GameManager } from '#core/state/GameManager';
import { attempt } from '#core/wire/Attempt';
import type { BaseCmd } from '#core/wire/BaseCmd';
import { Message } from '#ui/message/Message';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { type BuildWorkVo, MainCityManager } from './MainCityManager';
import {
  C_BUILD_QUEUE_BUY,
  C_BUILD_QUEUE_DATA,
  C_BUILDING_ADD,
  C_BUILDING_DATA,
  C_BUILDING_UPGRADE,
  C_BUILDING_WHARF_AWARD_GET,
  M_BUILD_QUEUE_DATA,
  M_BUILDING_ADD,
  M_BUILDING_DATA,
  M_BUILDING_DEL,
  M_BUILDING_UPDATE,
  M_BUILDING_UPGRADE_FINISH,
  M_BUILDING_WHARF_AWARD,
  M_BUILDING_WHARF_AWARD_GET,
  M_MAIN_CITY_BUFF_LIST,
  M_MAIN_CITY_BUFF_UPDATE,
  M_MAX_TOWN_LV,
} from './messages';

const TEXT_RISEN = 32073;

/** Keeps the city's records up to date, and sends the player's orders to build. */
export class BuildingController extends Controller {
  private readonly city = MainCityManager.getInstance();
  private readonly queues = QueueManager.getInstance();

  override listNotification(): void {
    const { queues } = this;
    this.addEventListener(EventName.SEND_ALL_BUILD_LV_REQ, this.askForBuildings, this);
    this.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, this.askForBuildings, this);
    // The city itself also sends this event when the hired queue has ended, and the answer then
    // goes through `onQueueCount`.
    this.addEventListener(EventName.GET_BUILDING_QUEUE_DATA, () => this.ask(new C_BUILD_QUEUE_DATA()), this);
    this.addEventListener(EventName.SEND_MAINCITY_BUILD_UPLV, this.upgrade, this);
    this.addEventListener(EventName.SEND_BUILD_ON_PLOT, this.buildOnPlot, this);
    this.addEventListener(EventName.SEND_BUILD_QUEUE_COUNT, this.buyQueue, this);
    this.addEventListener(EventName.SEND_BUILDING_WHARF_AWARD_GET, this.unloadShip, this);
    this.addEventListener(EventName.BUILD_WORK_UPDATE, this.onWork, this);
    this.addEventListener(EventName.NEW_DAY, this.askAboutGoldAgain, this);
    // These three are sent by the queue manager itself, so the listeners are added there and not
    // through the controller.
    queues.addEventListener(EventName.QUEUE_VO_LIST_UPDATE, this.onQueueList, this);
    queues.addEventListener(EventName.QUEUE_VO_UPDATE, this.onQueue, this);
    queues.addEventListener(EventName.QUEUE_COMPLETE, this.onQueueComplete, this);
  }

  override registerMsgHandler(): void {
    const { socket, city } = this;
    // The `true` sends one change event without an id after all buildings are stored.
    socket.addMsgListener(M_BUILDING_DATA, ({ buildList }) => city.parseLvMsg(buildList, true), this);
    socket.addMsgListener(M_BUILDING_UPGRADE_FINISH, (message) => this.onBuilding(message, true), this);
    socket.addMsgListener(M_BUILDING_ADD, (message) => this.onBuilding(message, true), this);
    // With `false`, a risen level is stored and its experience is shown, but the text is left out.
    socket.addMsgListener(M_BUILDING_UPDATE, (message) => this.onBuilding(message, false), this);
    socket.addMsgListener(
      M_BUILDING_DEL,
      ({ buildId, posId }) => city.removeBuilding(buildId.value, posId.value),
      this,
    );
    socket.addMsgListener(M_MAX_TOWN_LV, this.onMaxLevel, this);
    socket.addMsgListener(M_BUILD_QUEUE_DATA, this.onQueueCount, this);
    // The full list ends every buff that it doesn't contain. The single update below leaves the
    // others as they are.
    socket.addMsgListener(M_MAIN_CITY_BUFF_LIST, ({ buffList }) => city.updateBuffs(buffList, true), this);
    socket.addMsgListener(M_MAIN_CITY_BUFF_UPDATE, ({ buff }) => city.updateBuffs([buff]), this);
    socket.addMsgListener(M_BUILDING_WHARF_AWARD, (ship) => city.setWharfTimes(ship.startTime, ship.awardTime), this);
    socket.addMsgListener(M_BUILDING_WHARF_AWARD_GET, this.onCargo, this);
  }

  override gameStartCallBack(): void {
    // The buildings are needed even if the player isn't in his city, since many functions open with the main building's
    // level.
    this.socket.request(C_BUILDING_DATA);
    this.socket.request(C_BUILD_QUEUE_DATA);
  }

  override clear(): void {
    // Without this, the timer for the hired queue could go on after the logout.
    this.city.clear();
  }

  /**
   * Sends a command, but only during the game. Level events also come during login and logout, when the server wouldn't
   * answer.
   */
  private ask(command: BaseCmd): void {
    if (GameManager.getInstance().isGameStart) this.socket.request(command);
  }

  private askForBuildings(): void {
    this.ask(new C_BUILDING_DATA());
  }

  private upgrade({ data }: LumEvent<{ id: number; type: number }>): void {
    this.socket.request(C_BUILDING_UPGRADE, { buildId: data.id, type: data.type });
  }

  private buildOnPlot({ data }: LumEvent<{ kind: number; posId: number }>): void {
    // `onBuilding` also gets this answer and stores the new building.
    attempt(C_BUILDING_ADD, data).until(M_BUILDING_ADD);
  }

  private buyQueue({ data }: LumEvent<{ type: number }>): void {
    // Both values are read before sending, because `onQueueCount` overwrites them with those of
    // the answer. The same message also answers a plain request for the data, so its arrival alone
    // doesn't prove a purchase. With a count of 2 and an end time of 1000, an answer of 2 and 1000
    // doesn't count, but 2 and 1500 does: an extension moves only the time.
    const { buildQueueCount, vipBuildQueueTime } = this.city;
    attempt(C_BUILD_QUEUE_BUY, data).until(
      M_BUILD_QUEUE_DATA,
      ({ count, vipEndTime }) => count.value > buildQueueCount || vipEndTime > vipBuildQueueTime,
    );
  }

  private unloadShip(): void {
    attempt(C_BUILDING_WHARF_AWARD_GET).until(M_BUILDING_WHARF_AWARD_GET);
  }

  private onWork({ data }: LumEvent<Record<number, readonly BuildWorkVo[]>>): void {
    // A building that is missing from the data keeps its jobs, so an empty list is needed to
    // remove them.
    this.city.setBuildWork(data);
  }

  /** Makes an upgrade for gold ask the player again. He can switch the question off only for a day. */
  private askAboutGoldAgain(): void {
    this.city.buildGoldUpgradeTodayNoTips = false;
  }

  private onQueueList(): void {
    // Catches up on buildings whose message came before their queue, when `parseMsg` found nothing
    // to attach.
    for (const building of this.city.getBulidListInQueue()) building.queueVo = this.queues.getQueueVo(building.queueID);
  }

  private onQueue({ data: queue }: LumEvent<QueueVo>): void {
    const building = this.city.getBuildLvVoByQueueID(queue.queueId);
    // Queues that belong to no building are ignored. The setter sends `QUEUE_CHANGE` even if the
    // object is the same, so views learn of a new end time.
    if (building) building.queueVo = queue;
  }

  private onQueueComplete({ data: queue }: LumEvent<QueueVo>): void {
    // All records are checked: if the message about the building came first, its `queueID` is 0 already, and the
    // building can't be found by the queue.
    for (const building of this.city.buildings) {
      // The id is reset first, so that listeners to the `QUEUE_CHANGE` sent by the next line
      // already see the building as idle.
      if (building.queueID === queue.queueId) building.queueID = 0;
      if (building.queueVo === queue) building.queueVo = null;
    }
  }

  private onBuilding(message: M_BUILDING_UPDATE, showMessage: boolean): void {
    const { city } = this;
    // The record is updated in any case; only the announcements below depend on the result. From
    // level 4 to 5 it is true, for a repeated 5 it is false.
    if (!city.updateMsg(message)) return;
    const id = message.buildInfoVo.buildId.value;
    const level = message.buildInfoVo.level.value;
    const name = city.getMainCityMapConfigVoById(id)?.name ?? '';
    if (showMessage) Message.say(TEXT_RISEN, level, name);
    // The experience is that of the level just reached, and 0 if the table has none.
    const count = city.getAddExpInBuildLvlConfigByIdAndLv(id, level);
    if (count > 0) this.dispatcherEvent(EventName.MESSAGE_SHOW_GET_PROP, { tid: MoneyId.MAINCITY_EXP, count });
  }

  private onMaxLevel({ level }: M_MAX_TOWN_LV): void {
    this.city.gMaxTownLv = level.value;
  }

  private onQueueCount({ count, vipEndTime }: M_BUILD_QUEUE_DATA): void {
    // The time is set first, so that it is already current when the change of the count is
    // announced.
    this.city.vipBuildQueueTime = vipEndTime;
    this.city.buildQueueCount = count.value;
  }

  private onCargo({ awardList }: M_BUILDING_WHARF_AWARD_GET): void {
    // Only shows what was received; nothing is added to the player's goods here.
    for (const { tid, count } of awardList) GlobalTips.getInstance().showGetProp(tid, count);
  }
}

/*
 * Links the queue events of the bus, the server's messages and QueueManager. List, update and
 * delete messages go straight into the manager, which then dispatches its own change events. In
 * the other direction QUEUE_SPEED_UP carries a request to the server, and the open and close
 * events act on two windows. The controller keeps no queue data itself.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { attempt } from '#core/wire/Attempt';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_QUEUE_SPEED, M_QUEUE_DELETE, M_QUEUE_LIST, M_QUEUE_UPDATE } from './messages';
import { QueueManager } from './QueueManager';
import { AddSpeedType, type SpeedUpRequest } from './QueueType';
import type { QueueVo } from './QueueVo';

const TEXT_NO_QUEUE = 13101;
const MARCH_WINDOW = 'queue.QueueSpeedUpPanel';
const WORK_WINDOW = 'queue.QueueSpeedUpPanelNew';

/** The queue for which a window is opened. */
type Opening = LumEvent<number | { readonly queueId: number; readonly speedUpType?: number }>;

export class QueueController extends Controller {
  private readonly queues = QueueManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.QUEUE_SPEED_UP, this.onSpeedUp, this);
    this.addEventListener(EventName.OPEN_SPEED_UP_PANEL, (event: Opening) => this.openWindow(MARCH_WINDOW, event));
    this.addEventListener(EventName.OPEN_SPEED_UP_PANEL_NEW, (event: Opening) => this.openWindow(WORK_WINDOW, event));
    this.addEventListener(EventName.CLOSE_SPEED_UP_PANEL_NEW, () => PopPanelManager.closePanel(WORK_WINDOW));
  }

  override registerMsgHandler(): void {
    const { socket, queues } = this;
    socket.addMsgListener(M_QUEUE_LIST, ({ queueList }) => queues.updateQueueList(queueList), this);
    socket.addMsgListener(M_QUEUE_UPDATE, ({ queueVo }) => queues.updateQueueVo(queueVo), this);
    socket.addMsgListener(M_QUEUE_DELETE, ({ queueId }) => queues.deleteQueue(queueId), this);
  }

  private openWindow(name: typeof MARCH_WINDOW | typeof WORK_WINDOW, { data }: Opening): void {
    // A bare 7 becomes queueId 7 with an undefined speedUpType, so both forms of the event lead to
    // the same call of showPanel.
    const { queueId, speedUpType } = typeof data === 'object' ? data : { queueId: data, speedUpType: undefined };
    PopPanelManager.creatPanel(name)?.showPanel(queueId, speedUpType);
  }

  private onSpeedUp({ data }: LumEvent<SpeedUpRequest | undefined>): void {
    // Without data there is no queue to name, so the player gets a text and nothing is sent.
    if (!data) {
      Message.say(TEXT_NO_QUEUE);
      return;
    }
    if (data.addSpeedType === AddSpeedType.ITEM) this.socket.request(C_QUEUE_SPEED, data);
    else {
      // The manager dispatches QUEUE_COMPLETE for whichever queue was deleted and passes its
      // record, so the id has to be compared before the event counts for this request.
      const isOurs = ({ data: queue }: LumEvent<QueueVo>) => queue.queueId === data.queueId;
      attempt(C_QUEUE_SPEED, data).until(this.queues, EventName.QUEUE_COMPLETE, isOurs);
    }
  }
}

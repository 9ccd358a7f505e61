import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Message } from '#ui/message/Message';
import { C_QUEUE_SPEED, M_QUEUE_DELETE, M_QUEUE_LIST, M_QUEUE_UPDATE } from './messages';
import { QueueManager } from './QueueManager';
import type { SpeedUpRequest } from './QueueType';

const TEXT_NO_QUEUE = 13101;

export class QueueController extends Controller {
  private readonly queues = QueueManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.QUEUE_SPEED_UP, this.onSpeedUp, this);
  }

  override registerMsgHandler(): void {
    const { socket, queues } = this;
    socket.addMsgListener(M_QUEUE_LIST, ({ queueList }) => queues.updateQueueList(queueList), this);
    socket.addMsgListener(M_QUEUE_UPDATE, ({ queueVo }) => queues.updateQueueVo(queueVo), this);
    socket.addMsgListener(M_QUEUE_DELETE, ({ queueId }) => queues.deleteQueue(queueId), this);
  }

  override clear(): void {
    this.queues.updateQueueList([]);
  }

  private onSpeedUp({ data }: LumEvent<SpeedUpRequest | undefined>): void {
    if (!data) {
      Message.show(LanguageUtil.getLanguage(TEXT_NO_QUEUE));
      return;
    }
    const command = new C_QUEUE_SPEED();
    command.queueId = data.queueId;
    command.propId = data.propId;
    command.propCount.value = data.propCount;
    command.addSpeedType.value = data.addSpeedType;
    this.socket.request(command);
  }
}

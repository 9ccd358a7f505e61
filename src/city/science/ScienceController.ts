/*
 * Connects the science data with the server, the windows and the queues. Events from the bus
 * become requests or open a window, and messages from the server are handed to `ScienceManager`,
 * which keeps the state. Changes of queues go to the same manager, so that a science can follow
 * the queue that researches it. The controller itself stores nothing but the reference to that
 * manager.
 */
import { Controller } from '#core/bus/Controller';
import { type BusData, EventName } from '#core/bus/EventName';
import { whenCalm, whenFree } from '#guide/tutorial/popUps';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { QueueManager } from '../queue/QueueManager';
import { QueueType } from '../queue/QueueType';
import type { QueueVo } from '../queue/QueueVo';
import { C_SCIENCE_DATA, C_SCIENCE_UPGRADE, M_SCIENCE_DATA, M_SCIENCE_QUEUE_COUNT, M_SCIENCE_UPDATE } from './messages';
import { ScienceManager } from './ScienceManager';

export class ScienceController extends Controller {
  private readonly science = ScienceManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.SEND_SCIENCE_DATA, this.ask, this);
    this.addEventListener(
      EventName.SEND_SCIENCE_UPGRADE,
      ({ data }) => this.socket.request(C_SCIENCE_UPGRADE, data),
      this,
    );
    this.addEventListener(EventName.OPEN_SCIENCE_VIEW, () => this.showScienceView(), this);
    this.addEventListener(
      EventName.OPEN_SCIENCE_DETAILS_VIEW,
      ({ data }) => PopPanelManager.creatPanel('science.ScienceDetailsView')?.open(data),
      this,
    );
    this.addEventListener(EventName.OPEN_UPLV_SUCCESS_VIEW, ({ data }) => whenFree(() => this.announce(data)), this);

    const queues = QueueManager.getInstance();
    // An updated queue is attached to its science and a completed one detached. A change of the
    // whole list names no single queue, so the manager's own `relinkQueues` handles it, with the
    // manager as `this`.
    queues.addEventListener(EventName.QUEUE_VO_UPDATE, ({ data }) => this.link(true, data), this);
    queues.addEventListener(EventName.QUEUE_COMPLETE, ({ data }) => this.link(false, data), this);
    queues.addEventListener(EventName.QUEUE_VO_LIST_UPDATE, this.science.relinkQueues, this.science);
  }

  override registerMsgHandler(): void {
    const { socket, science } = this;
    socket.addMsgListener(M_SCIENCE_DATA, ({ list }) => science.setScienceInfoVoArr(list), this);
    socket.addMsgListener(M_SCIENCE_UPDATE, (message) => science.updateScienceInfoVo(message.science), this);
    socket.addMsgListener(M_SCIENCE_QUEUE_COUNT, this.onQueueCount, this);
  }

  /**
   * The city asks for the sciences, but only when it is shown. They are also needed if the game starts in another
   * scene, or continues after a reconnection.
   */
  override gameStartCallBack(): void {
    this.ask();
  }

  /**
   * An id of 0 counts as none: the view then gets null instead of a list with one id.
   */
  showScienceView(tab = 0, scienceId?: number): void {
    PopPanelManager.creatPanel('science.ScienceView')?.showPanel(tab, scienceId ? [scienceId] : null);
  }

  private announce({ iconUrl, name, curLv, nextLv }: BusData['OPEN_UPLV_SUCCESS_VIEW']): void {
    const notice = PopPanelManager.creatPanel('science.ScienceUpLvSucView');
    PopPanelManager.getInstance().openUnasked(() => notice?.open(), whenCalm);
    notice?.showUpLvSuc(iconUrl, name, curLv, nextLv);
  }

  private ask(): void {
    this.socket.request(C_SCIENCE_DATA);
  }

  private onQueueCount({ count }: M_SCIENCE_QUEUE_COUNT): void {
    this.science.maxScienceQueueCount = count.value;
  }

  /**
   * The queue events also bring queues of other types. Without this check they would reach the
   * science manager as research.
   */
  private link(attach: boolean, queue: QueueVo): void {
    if (queue.queueType === QueueType.RESEARCH) this.science.setScienceQueue(attach, queue);
  }
}

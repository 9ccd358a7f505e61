/*
 * Shows one queue of the academy as either free or busy. The row stores just the queue and looks
 * up the science through `ScienceManager` at each use, because the two arrive separately. Whatever
 * changes the queue goes through `setQueueVo`, and `show` then redraws the whole row from that
 * state, including the ring and the countdown.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import type { QueueVo } from '../queue/QueueVo';
import type { ScienceInfoVo } from './ScienceInfoVo';
import { EFFECT_RESEARCH } from './ScienceItem';
import { ScienceManager } from './ScienceManager';

const TEXT_BUSY = 1000253;
const TEXT_QUEUE = 1000254;
const TEXT_FREE = 1000093;
const COLORS = { free: ColorUtil.GREEN_NUM, busy: 0xffd76a };

/** The row for one of the academy's queues, in the list of what a research needs. */
export class ScienceQueueItem extends BaseContainer {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtStatus: Label;
  gTxtTime: Label;
  gBgRight: Image;
  gBtnSpeedUp: SimpleButton;
  private queue: QueueVo | null;
  private ring: LoopingEffect;

  constructor() {
    super('skins.scienceQueueItem');
  }

  protected override configUI(): void {
    this.queue = null;
    this.ring = new LoopingEffect(EFFECT_RESEARCH, (effect) => {
      effect.scale.set(0.5, 0.5);
      effect.showEffect(30, 28, this);
    });
    this.onTap(this.gBtnSpeedUp, this.speedUp);
  }

  getQueueVo(): QueueVo | null {
    return this.queue;
  }

  setQueueVo(queue: QueueVo | null): void {
    this.queue = queue;
    this.show();
  }

  override active(): void {
    super.active();
    // The queue arrives before its science, so the row has to be updated again.
    this.listen(EventName.UPDATE_SCIENCE_STUDY, this.show);
  }

  /**
   * Giving up the queue also stops the countdown and hides the ring, so a closed row doesn't go on
   * ticking.
   */
  override deActive(): void {
    super.deActive();
    this.setQueueVo(null);
  }

  /**
   * Null for a free queue, and also for a busy one whose science hasn't been reported yet.
   */
  private get science(): ScienceInfoVo | null {
    return this.queue && ScienceManager.getInstance().getScienceInfoVoQueueID(this.queue.queueId);
  }

  private show(): void {
    const { queue, science, gTxtTime } = this;
    // The label may still be counting for the previous queue, which would write over the new text.
    stopCountDown(gTxtTime);
    gTxtTime.text = '';
    this.ring.shown = !!queue;
    this.gBgRight.visible = !queue;
    this.gBtnSpeedUp.visible = !!queue;
    this.gImgIcon.source = science?.iconUrl ?? 'skin_science_json.skin_science_queue_png';
    // A busy queue with an unknown science gets an empty name rather than the label of a free one.
    // The next `UPDATE_SCIENCE_STUDY` fills it in.
    this.gTxtName.text = queue ? (science?.name ?? '') : LanguageUtil.getLanguage(TEXT_QUEUE);
    this.gTxtStatus.text = LanguageUtil.getLanguage(queue ? TEXT_BUSY : TEXT_FREE);
    this.gTxtStatus.textColor = queue ? COLORS.busy : COLORS.free;
    const write = (left: number) => `(${TimeUtil.getTimeStrBySeconds7(left)})`;
    // When the time is up, the row turns free by itself, without waiting for a message.
    if (queue) countDown(gTxtTime, queue.endTime, write, () => this.setQueueVo(null));
  }

  private speedUp(): void {
    const { science } = this;
    if (science) this.appDispatcher(EventName.OPEN_SPEED_UP_PANEL_NEW, science.queueID);
  }
}

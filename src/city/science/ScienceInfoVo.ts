/*
 * Joins a science's configuration with the player's progress and tells listeners about changes.
 * `parseMsgVo` takes over a server message and announces the data, while the `queueVo` setter
 * links or unlinks the research queue and announces that with a separate event. The remaining
 * methods turn the bonus into text, in a form chosen by `type` and `percent`.
 */
import { MoneyTypeVo } from '#core/money/MoneyTypeVo';
import { fillFrom } from '#core/wire/values';
import type { AttVo } from '#hero/att/AttVo';
import { attsOfMessage } from '#hero/att/atts';
import { QueueManager } from '../queue/QueueManager';
import type { QueueVo } from '../queue/QueueVo';
import type { ScienceInfoMsgVo } from './messages';
import { ScienceConfigVo } from './ScienceConfigVo';
import { ScienceType } from './ScienceType';

const ScienceStatus = { LOCKED: 0, UNLOCKED: 1 } as const;

/** A science and the player's level in it. Price, time and conditions are those of the next level. */
export class ScienceInfoVo extends ScienceConfigVo {
  static readonly SCIENCE_DATA_CHANGE = 'SCIENCE_DATA_CHANGE';
  static readonly QUEUE_DATA_CHANGE = 'QUEUE_DATA_CHANGE';

  /** True once the server has sent this science. */
  isKnown = false;
  queueID = 0;
  level = 0;
  upgradeCostArr: MoneyTypeVo[] = [];
  needMainCityLevel = 0;
  costTime = 0;
  status: number = ScienceStatus.LOCKED;
  curAddAttributeArr: AttVo[] = [];
  nextAddAttributeArr: AttVo[] = [];
  curAddAttr = 0;
  nextAddAttr = 0;
  private queue: QueueVo | null = null;

  get queueVo(): QueueVo | null {
    return this.queue;
  }

  /**
   * Unlinking also clears the ID, so the science stops counting as studied at once. The event
   * comes last, so listeners see the new state.
   */
  set queueVo(queue: QueueVo | null) {
    this.queue = queue;
    if (!queue) this.queueID = 0;
    this.dispatchEventWith(ScienceInfoVo.QUEUE_DATA_CHANGE, false, this);
  }

  /**
   * An ID alone isn't enough: without a linked queue, or with one that has no time left, this is
   * false.
   */
  get isStudying(): boolean {
    return this.queueID > 0 && (this.queue?.leftTime ?? 0) > 0;
  }

  get isUnlocked(): boolean {
    return this.status === ScienceStatus.UNLOCKED;
  }

  get isAtTop(): boolean {
    return this.level >= this.maxLevel;
  }

  parseMsgVo(message: ScienceInfoMsgVo): void {
    this.isKnown = true;
    fillFrom(this, message);
    this.upgradeCostArr = message.costArr.map(({ type, value }) => new MoneyTypeVo(type.value, value));
    this.costTime = message.needCostTime;
    this.curAddAttributeArr = attsOfMessage(message.curArr);
    this.nextAddAttributeArr = attsOfMessage(message.nextArr);
    // Listeners run before the queue is linked anew below, so they may still see the old one. The
    // setter's event then follows.
    this.dispatchEventWith(ScienceInfoVo.SCIENCE_DATA_CHANGE, false, this);
    // The research may end before its queue does. The old queue is removed from the record then.
    if (this.queueID > 0 || this.queue) this.queueVo = QueueManager.getInstance().getQueueVo(this.queueID);
  }

  getCurrentAddAttrStr(): string {
    if (!this.isKnown) return '';
    const values = this.valuesOf(this.curAddAttributeArr, this.curAddAttr);
    if (!values.length) return this.noBonus;
    // A plain 150 gives "+150" and a percentage of 150 gives "+1.5% ". For heroes, plain values of
    // 10 and 20 give "+10 20 ".
    const gap = this.isPlain && this.type !== ScienceType.HERO ? '' : ' ';
    return `+${values.map((value) => this.write(value) + gap).join('')}`;
  }

  getNextAddAttrStr(): string {
    const values = this.valuesOf(this.nextAddAttributeArr, this.nextAddAttr);
    if (!values.length) return this.noBonus;
    const gap = this.isPlain && this.type === ScienceType.HERO ? ' ' : '';
    return values.map((value) => this.write(value) + gap).join('');
  }

  /**
   * The raw number, so a percentage is still in hundredths. A first attribute with the value 0 is
   * used as it is; only a missing one leads to `curAddAttr`.
   */
  getAddAttribute(): number {
    return this.curAddAttributeArr[0]?.value ?? this.curAddAttr;
  }

  private get isPlain(): boolean {
    return this.percent === 1;
  }

  private get noBonus(): string {
    return `+${this.write(0)}`;
  }

  /**
   * Only heroes can yield an empty list, and so the text for no bonus. Other types give exactly
   * one value, even if it is 0.
   */
  private valuesOf(attributes: readonly AttVo[], single: number): number[] {
    return this.type === ScienceType.HERO ? attributes.map(({ value }) => value) : [single];
  }

  private write(value: number): string {
    return this.isPlain ? `${value}` : `${value / 100}%`;
  }
}

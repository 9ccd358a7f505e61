import { fillFrom } from '#core/wire/values';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { heroRows } from '#hero/config/heroRows';
import type { FightHeroMsgVo } from './messages';

/**
 * One unit of a fight. Its troops and its rage change while the fight is played, and it sends an event for each change.
 */
export class LivethingVo extends EventDispatcher {
  /** Sent when the troops or the temporary troops have changed. */
  static readonly HP_CHANGE = 'HP_CHANGE';
  static readonly ANGER_VALUE_CHANGE = 'ANGER_VALUE_CHANGE';

  id = 0;
  tid = 0;
  name = '';
  body = 0;
  maxHp = 0;
  lv = 1;
  /** The unit's place in its team, from 1. */
  posIndex = 0;
  maxAngerValue = 0;
  isAttacker = false;
  quality = 0;
  star = 0;
  private gHp = 0;
  private gHpTemp = 0;
  private gAngerValue = 0;

  get hp(): number {
    return this.gHp;
  }

  set hp(value: number) {
    if (value === this.gHp) return;
    this.gHp = this.bounded(value);
    this.dispatchEventWith(LivethingVo.HP_CHANGE);
  }

  get hpTemp(): number {
    return this.gHpTemp;
  }

  set hpTemp(value: number) {
    if (value === this.gHpTemp) return;
    this.gHpTemp = this.bounded(value);
    this.dispatchEventWith(LivethingVo.HP_CHANGE);
  }

  get angerValue(): number {
    return this.gAngerValue;
  }

  set angerValue(value: number) {
    if (value === this.gAngerValue) return;
    this.gAngerValue = Math.max(0, value);
    this.dispatchEventWith(LivethingVo.ANGER_VALUE_CHANGE);
  }

  get isAngerValueFull(): boolean {
    return this.gAngerValue >= this.maxAngerValue;
  }

  get isdead(): boolean {
    return this.gHp === 0;
  }

  setData(record: FightHeroMsgVo, isAttacker: boolean): this {
    // The maximum is set first, since `hp` can't be set to more than it.
    this.maxHp = record.maxHp;
    fillFrom(this, record);
    this.name = heroRows.table.get(record.tid)?.name ?? '';
    this.body = record.model;
    this.posIndex = record.pos.value;
    this.isAttacker = isAttacker;
    return this;
  }

  /** Copies the other record's values, but not its listeners. */
  clone(other: LivethingVo): this {
    const { id, tid, name, body, maxHp, hp, hpTemp, lv, posIndex, maxAngerValue, angerValue } = other;
    const { isAttacker, quality, star } = other;
    // `maxHp` stands before `hp`, which can't be set to more than it.
    Object.assign(this, { id, tid, name, body, maxHp, hp, hpTemp, lv, posIndex, maxAngerValue, angerValue });
    return Object.assign(this, { isAttacker, quality, star });
  }

  private bounded(troops: number): number {
    return Math.max(0, Math.min(this.maxHp, troops));
  }
}

/*
 * Holds the preview of one upgrade, which a single `setData` call fills from either kind of
 * message, while the hero's table row is looked up by `heroId` on each read.
 */
import type { AttMsgVo } from '../att/messages';
import type { HeroConfigVo } from '../config/configs';
import { heroRows } from '../config/heroRows';
import { sortedByType } from './HeroVo';
import type { HeroUpgradeCostMsgVo, HeroUpgradeMsgVo, HeroUpgradeMsgVo2 } from './records';

/** A hero's attributes now and after his next star or stage. */
export class HeroUpgradeVo {
  heroId = 0;
  /** The present star or stage. */
  value = 0;
  curPropertys: AttMsgVo[] = [];
  nextPropertys: AttMsgVo[] = [];
  needCost: readonly HeroUpgradeCostMsgVo[] = [];

  get heroConfigVo(): HeroConfigVo | null {
    return heroRows.table.get(this.heroId);
  }

  setData(preview: HeroUpgradeMsgVo | HeroUpgradeMsgVo2): this {
    this.heroId = preview.heroId;
    this.value = preview.value.value;
    this.curPropertys = sortedByType(preview.curPropertys);
    this.nextPropertys = sortedByType(preview.nextPropertys);
    // The costs stay in the message's order and share its array, so a later change to that array
    // would show here too.
    this.needCost = preview.needCost;
    return this;
  }
}

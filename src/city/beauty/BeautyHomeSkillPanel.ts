/*
 * Lists the skills of one beauty. `BeautyPanel` calls `refresh`, which hands the known skills to
 * the list, and closing empties it again.
 */
import { LumScroller } from '#ui/list/LumScroller';
import { BeautyHomeManager } from './BeautyHomeManager';
import { BeautyHomeSkillItem } from './BeautyHomeSkillItem';
import { BeautyPanel } from './BeautyPanel';
import type { BeautySkillInfoVo } from './records';

const TITLE = 433;

/**
 * Has to accept the same levels as `drawRow` of the item, which draws nothing without a row: level
 * 0 passes if there is a row for level 1.
 */
const isKnown = ({ beautyId, id, lvl }: BeautySkillInfoVo) =>
  [lvl, lvl + 1].some((level) => BeautyHomeManager.getInstance().getSkillVoList(beautyId, id, level));

export class BeautyHomeSkillPanel extends BeautyPanel {
  private gList: LumScroller;

  constructor() {
    super('skins.beautyHomeSkillPanel', TITLE);
  }

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(BeautyHomeSkillItem, 550, 490, 0, 10));
    this.gList.position.set(19, 126);
  }

  override deActive(): void {
    super.deActive();
    this.gList.updateData([], true);
  }

  protected override refresh(): void {
    super.refresh();
    this.gList.updateData(this.beauty.beautySkillList.filter(isKnown));
  }
}

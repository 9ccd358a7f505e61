/*
 * Draws up to one line for each kind of experience into a container that the caller provides. The
 * lines are made once and then reused: show fills as many as there are entries and hides the
 * others.
 */
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Container } from '#engine/display/Container';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { ComAttValueItem } from '#ui/cost/ComAttValueItem';
import { EXPERIENCE } from './incomeRules';

interface Look {
  readonly width: number;
  readonly iconSize: number;
  readonly valueX: number;
  readonly named: boolean;
}

/** Fills a row or column of a skin with a line for each kind of experience. */
export class ExperienceRows {
  private readonly rows: ComAttValueItem[];

  constructor(
    parent: Container,
    private readonly look: Look,
  ) {
    this.rows = EXPERIENCE.map(() => parent.addChild(new ComAttValueItem()));
    // Hides all lines until the first real entries come.
    this.show([]);
  }

  show(entries: readonly ComPropNumVo[]): void {
    const { width, iconSize, valueX, named } = this.look;
    this.rows.forEach((row, at) => {
      row.visible = at < entries.length;
      // A hidden line has no entry at its index, so reading on would fail.
      if (!row.visible) return;
      const { tid, count } = entries[at];
      // With names, a line begins like "武将经验：". Otherwise the name stays empty.
      const name = named ? `${MoneyUtil.getMoneyNameById(tid)}：` : '';
      const icon = MoneyUtil.getMoneyIconUrlByTid(tid);
      row.setData(ComAttValueItem.TYPE_ALL, width, icon, count, name, false, iconSize, iconSize);
      row.setValuePosX(valueX);
    });
  }
}

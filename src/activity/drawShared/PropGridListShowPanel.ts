import { amountsOf } from '#items/prop/amounts';
import { AwardListPanel } from './AwardListPanel';

/** An award with its chance. */
export interface OddsEntry {
  readonly tid: number;
  readonly num: number;
  /** In hundredths of a percent. */
  readonly showWeight: number;
}

/** What can be won, and how likely it is. */
export class PropGridListShowPanel extends AwardListPanel {
  showPanel(title: string, list: readonly OddsEntry[]): void {
    const awards = amountsOf(list);
    this.showAwards(title, awards, (index) => `${list[index].showWeight / 100}%`);
    this.open();
  }
}

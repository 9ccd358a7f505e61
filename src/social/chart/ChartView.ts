/*
 * Gives each entry of `RANK_TAB` the same page class and labels the tabs from `RANK_TAB_NAME`, so
 * the two lists must agree in order and length.
 */
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { ChartManager } from './ChartManager';
import { ChartTabView } from './ChartTabView';

/** The window with the server's rankings. */
export class ChartView extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN_RISING);
    this.setImgTitle(7607002);
  }

  protected override initClasss(): void {
    this.gClass = ChartManager.RANK_TAB.map(() => ChartTabView);
  }

  protected override initTabDatas(): void {
    this.makeTabs(ChartManager.RANK_TAB_NAME);
  }
}

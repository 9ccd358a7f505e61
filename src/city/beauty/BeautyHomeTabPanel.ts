/*
 * The main window of the beauty home, which joins two views as tabs.
 */
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { BeautyHomeCatchPanel } from './BeautyHomeCatchPanel';
import { BeautyHomeMadeView } from './BeautyHomeMadeView';

const TITLE = 7304100;
const TAB_TEXTS = [7304105, 7304106];

export class BeautyHomeTabPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override initClasss(): void {
    // The order has to match `TAB_TEXTS`: the text 7304105 belongs to the first class and 7304106
    // to the second.
    this.gClass = [BeautyHomeMadeView, BeautyHomeCatchPanel];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }
}

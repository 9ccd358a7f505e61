/*
 * Shows what a compose of the given camp and colour index can yield, as the recipe in
 * HeroCardComposeManager lists it. The panel fits its height to the number of results before it
 * opens.
 */
import type { Scroller } from '#engine/list/Scroller';
import { PropManager } from '#items/prop/PropManager';
import type { PropRow } from '#ui/item/PropRow';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { GradeKind, HeroPubConst } from '../pub/HeroPubConst';
import { HeroCardComposeManager } from './HeroCardComposeManager';

const TITLE = 17;
const MOST_LINES = 5;

/** Lists the heroes and cards that a compose can give. */
export class HeroCardAwardPreView extends PopPanel {
  gTxtGrade: Label;
  gScroller: Scroller;
  gResults: PropRow;

  constructor() {
    super('skins.heroCardAwardPreView', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  showPanel(camp: number, colorIndex: number): void {
    const results = HeroCardComposeManager.getInstance().getPreAwardListByCountryAndColor(camp, colorIndex);
    // Without a recipe the list is empty, and the panel isn't opened.
    if (!results.length) return;
    const { gResults, gScroller } = this;
    // The first result gives the grade and colour for the heading of the whole list.
    const color = PropManager.getInstance().getPropConfigData(results[0].tid)?.color ?? 0;
    this.gTxtGrade.text = HeroPubConst.getNameByQuality(color, GradeKind.CARD);
    paintName(this.gTxtGrade, color);
    gResults.show(results.map(({ tid }) => ({ tid, count: 0 })));
    // With 4 results per line, 10 results take 3 lines. 30 would take 8, so the height stops at 5
    // and the rest is scrolled.
    gScroller.height = gResults.pitchY * Math.min(MOST_LINES, Math.ceil(results.length / gResults.perLine));
    gScroller.scrollV = 0;
    this.setSize(588, gScroller.y + gScroller.height + 24);
    this.open();
  }
}

/*
 * Sizes a window to a list of hero stages, fills its rows and writes a hint about the stage to
 * come. show may be called again for another hero: it scrolls back to the top, reuses the rows
 * that exist and disposes of those that are too many. closeDispose releases the rest.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HeroUpgradeStagePreviewItem } from '../head/HeroUpgradeStagePreviewItem';
import { HeroManager } from '../own/HeroManager';
import { HeroUtil } from '../own/HeroUtil';

const TEXT_NEXT = 14028;
const TITLE = 214;
const PITCH = 124;
const MOST_ROWS = 6;
const WIDTH = 588;
/** The height of the headings above the list and of the hint below it. */
const AROUND_LIST = 182;

/** Lists the stages that a hero has reached, and the next one. */
export class HeroUpgradeStagePreviewPanel extends PopPanel {
  gScroller: Scroller;
  gGroupRows: Group;
  gTxtTips: Label;
  private readonly gRows: HeroUpgradeStagePreviewItem[] = [];

  constructor() {
    super('skins.heroUpgradeStagePreviewPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  show(heroId: number): void {
    const heroes = HeroManager.getInstance();
    const stage = heroes.getOneHeroInfoMsg(heroId)?.stage ?? 0;
    const next = heroes.getUpgradeStageConfig(heroId, stage + 1);
    // At stage 3 of 10 this gives 4 rows, the last being the next stage. At stage 10 of 10 it
    // stays at 10, since there is nothing to preview.
    const count = Math.min(stage + 1, heroes.getHeroStageMaxLv(heroId));
    this.gScroller.stopAnimation();
    this.gScroller.scrollV = 0;
    // The window grows up to six rows and scrolls beyond that: 4 rows give 496 + 182 = 678, while
    // 8 rows give 744 + 182 = 926.
    const list = PITCH * Math.min(count, MOST_ROWS);
    this.setSize(WIDTH, list + AROUND_LIST);
    this.open();
    this.keep(count);
    for (let at = 0; at < count; at++) {
      // A row is created only where none is left from an earlier call; position and data are set
      // again in either case.
      this.gRows[at] ??= this.gGroupRows.addChild(HeroUpgradeStagePreviewItem.getItem());
      this.gRows[at].y = PITCH * at;
      this.gRows[at].setData(heroId, at + 1);
    }
    this.gTxtTips.visible = next !== null;
    if (!next) return;
    const name = `${HeroUtil.getHeroStageName(stage + 1)}+${stage + 1}`;
    const colour = ColorUtil.getPropColorStr(Math.max(next.qualityLimit, stage));
    this.gTxtTips.htmlText = LanguageUtil.getLanguage(TEXT_NEXT, HtmlUtil.color(name, colour));
  }

  override closeDispose(): void {
    this.keep(0);
  }

  private keep(count: number): void {
    // Splice cuts the surplus off the array and returns it in one go. With 6 rows and a count of
    // 4, the last two are removed and disposed of; with a count of 0, all of them.
    for (const row of this.gRows.splice(count)) {
      row.removeFromParent();
      row.dispose();
    }
  }
}

/*
 * Writes the artery's level, its star bonus and its attribute values as text. showIncrease reads
 * everything from the manager and stores no copy, so it has to be called again when the data
 * changes. The same calculation serves the present row and the next one; only the layout of the
 * lines differs.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { AttType } from '#core/const/AttType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { DragonArteryManager } from './DragonArteryManager';
import type { DragonArteryStepupConfigVo } from './records';

const TEXT_LEVEL = 30567;
const TEXT_STARS = 30568;
/**
 * These ids stand in the order of ATTRIBUTES, because both lists are read with the same index.
 */
const ATTRIBUTE_TEXTS = [30569, 30570, 30571];
const ATTRIBUTES = [AttType.GONG_JI, AttType.FANG_YU, AttType.DAI_BING_SHU];
const COLOR_VALUE = '#ede2d1';
const LEFT_OF_NEXT = -130;

const { getLanguage } = LanguageUtil;
const { color } = HtmlUtil;

/** The added 1e-9 evens out rounding errors: 100 × 0.29 is slightly less than 29. */
const shareOf = (value: number, rate: number) => Math.floor(value * rate + 1e-9);

/** Shows what the increase gives at its present level and at the next one. */
export class IncreaseView extends BaseContainer {
  gTxtLevel: Label;
  gTxtStars: Label;
  gTxtNow: Label;
  gGroupNext: Group;
  gTxtNext: Label;

  constructor() {
    super('skins.dragonArteryIncrease');
  }

  showIncrease(): void {
    const artery = DragonArteryManager.getInstance();
    const { stepup, nextStepup, starRate } = artery;
    // One of the two rows is enough: the first is missing before any increase, the second at the
    // end of the table.
    if (!stepup && !nextStepup) return;
    const valuesOf = (row: DragonArteryStepupConfigVo | null) =>
      ATTRIBUTES.map((wanted) => {
        // A missing row or attribute counts as 0.
        const value = row?.attrList.find(({ type }) => type === wanted)?.value ?? 0;
        // The bonus is rounded down for each attribute: 250 at a rate of 0.15 gives 37, and so a
        // total of 287.
        const bonus = shareOf(value, starRate);
        return { total: value + bonus, bonus };
      });
    const { envoyMaxStar: stars = 0, increaseLvl = 0 } = artery.getDragonArteryInfo() ?? {};
    this.gTxtLevel.text = `${getLanguage(TEXT_LEVEL, increaseLvl)}${nextStepup ? ` → ${nextStepup.lvl}` : ''}`;
    this.gTxtStars.htmlText = getLanguage(
      TEXT_STARS,
      color(`${stars}`, ColorUtil.GREEN_STR),
      color(`${shareOf(100, starRate)}%`, ColorUtil.GREEN_STR),
    );
    this.gTxtNow.htmlText = valuesOf(stepup)
      .map(({ total, bonus }, at) => getLanguage(ATTRIBUTE_TEXTS[at], color(`${total}`, COLOR_VALUE), bonus))
      .join('\n');
    // Without a next level its group is hidden, and the present values move to the centre.
    this.gTxtNow.anchors = { horizontalCenter: nextStepup ? LEFT_OF_NEXT : 0 };
    this.gGroupNext.visible = !!nextStepup;
    if (!nextStepup) return;
    this.gTxtNext.htmlText = valuesOf(nextStepup)
      .map(({ total, bonus }) => `${total}${color(`(+${bonus})`, ColorUtil.GREEN_STR)}`)
      .join('\n');
  }
}

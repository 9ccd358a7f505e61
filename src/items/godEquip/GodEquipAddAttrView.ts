/*
 * Lists the summed attributes of a hero's god equipment in two columns, under a title and his
 * fight value. Calls go through showTips, which does nothing without a hero and otherwise fills
 * the shared instance anew.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import { AttConst } from '#hero/att/AttConst';
import type { HeroVo } from '#hero/own/HeroVo';
import { LinedTips } from '#ui/tips/LinedTips';
import { TEXT_FIGHT } from './texts';

const TEXT_TITLE = 994713;
const TEXT_NOTHING = 7614003;
const WIDTH = 487;
const TOP = 122;
const PITCH = { x: 226, y: 62 };

/** The sum of the attributes that a hero has from his god equipment. */
export class GodEquipAddAttrView extends LinedTips {
  constructor() {
    super(WIDTH);
  }

  static showTips(hero: HeroVo | null): void {
    if (hero) single(GodEquipAddAttrView).setTips(hero);
  }

  private setTips(hero: HeroVo): void {
    const { getLanguage } = LanguageUtil;
    const sums = hero.getHeroGodEquipAddAttr();
    this.begin();
    this.writeCentred(getLanguage(TEXT_TITLE), 22, 28, 0xf0f0f1);
    this.writeCentred(getLanguage(TEXT_FIGHT, hero.getHeroGodEquipFight()), 64, 22, 0x9d8b71);
    this.rule(100, 'skin_line_json.skin_line_8_png');
    sums.forEach(({ type, value }, at) => {
      const line = AttConst.getAttNameAndValue(type, value, '#9d8b71', 22, ColorUtil.GREEN_STR, 22, '：', '');
      // Even places go to the left column and odd ones to the right. The fourth entry, at 3, lands
      // at x 36 + 226 = 262 and y 122 + 62 = 184.
      this.write(line, 36 + PITCH.x * (at % 2), TOP + PITCH.y * Math.floor(at / 2));
    });
    if (!sums.length) this.writeCentred(getLanguage(TEXT_NOTHING), TOP, 22, 0x9d8b71);
    // One row is the least, which leaves room for the text shown for an empty list. Up to two
    // entries give a height of 184, three give 246.
    this.setSize(WIDTH, TOP + PITCH.y * Math.max(1, Math.ceil(sums.length / 2)));
  }
}

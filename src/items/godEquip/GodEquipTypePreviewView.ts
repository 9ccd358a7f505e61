/*
 * Builds a tip with one line for each random attribute of a kind of piece, its least and greatest
 * values joined by a hyphen. Without a kind, `showTips` does nothing.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import { AttConst } from '#hero/att/AttConst';
import { LinedTips } from '#ui/tips/LinedTips';
import type { GodEquipConfigVo } from './configs';

const TEXT_TITLE = 994723;
const WIDTH = 298;
const TOP = 78;
const PITCH = 34;

/** Lists the least and greatest values of the random attributes that a piece can get. */
export class GodEquipTypePreviewView extends LinedTips {
  constructor() {
    super(WIDTH);
  }

  static showTips(kind: GodEquipConfigVo | null): void {
    if (kind) single(GodEquipTypePreviewView).setTips(kind);
  }

  private setTips({ randomAttrShow }: GodEquipConfigVo): void {
    this.begin();
    this.writeCentred(LanguageUtil.getLanguage(TEXT_TITLE), 22, 24, 0xe3e3e4);
    this.rule(58);
    randomAttrShow.forEach(({ type, minValue, maxValue }, at) => {
      const range = [minValue, maxValue].map((value) => AttConst.getAttValue(type, value, null, 22, ''));
      this.write(`${AttConst.getAttName(type)}：${range.join('-')}`, 48, TOP + PITCH * at, 22, 0x9d8b71);
    });
    // The height grows with the list, plus 20 below the last row. With three attributes it is 78 +
    // 34 * 3 + 20 = 200.
    this.setSize(WIDTH, TOP + PITCH * randomAttrShow.length + 20);
  }
}

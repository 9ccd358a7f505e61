/*
 * Checks the texts and the fight value that `AttConst` makes from attribute types and values. The
 * texts are compared after `HtmlUtil.removeHtml` has taken the markup away, so colours and sizes
 * are not covered.
 */
import { beforeEach, expect, test } from 'vitest';
import { AttType } from '#core/const/AttType';
import { OtherAttType } from '#core/const/OtherAttType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { forgetSingles } from '#engine/base/single';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { AttConst } from './AttConst';
import { AttVo } from './AttVo';

// Runs before each test, since the words are state that the tests share. Ids 1004 and 1104 are the
// short and the long tip name of `GONG_JI`, so a mix-up of the two shows.
beforeEach(() => {
  forgetSingles();
  LanguageUtil.putLanguage({
    1004: { word: '攻' },
    1104: { word: '攻击' },
    1127: { word: '暴伤' },
    33151: { word: '兵' },
  });
});

test('attributes are named, and percentages written as such', () => {
  const { GONG_JI, BAO_SHANG, BAO_JI, GOLD_COIN, PU_GONG_XI_SHU } = AttType;
  expect([AttConst.getAttTipsName(GONG_JI), AttConst.getAttTipsName(GONG_JI, false)]).toEqual(['攻击', '攻']);
  expect([AttConst.getAttName(GOLD_COIN), AttConst.getAttTipsName(GOLD_COIN)]).toEqual(['', `${GOLD_COIN}`]);
  // 1250 hundredths of a percent are 12.5%. `BAO_JI` has no `percent` mark in `ATTRIBUTES`, so it
  // stays 1250.
  const values = [BAO_SHANG, BAO_JI, PU_GONG_XI_SHU].map((type) => AttConst.getAttValue(type, 1250));
  expect(values.map(HtmlUtil.removeHtml)).toEqual(['+12.5%', '+1250', '+12.5%']);
  expect(HtmlUtil.removeHtml(AttConst.getAttNameAndValue(BAO_SHANG, 5000))).toBe('暴伤：+50%');
  const { XING_JUN_SU_DU, DUI_LIE_MU_BING_SHANG_XIAN } = OtherAttType;
  const city = [XING_JUN_SU_DU, DUI_LIE_MU_BING_SHANG_XIAN].map((type) => AttConst.getOtherAttValue(type, 200));
  expect([...city, AttConst.getOtherAttName(DUI_LIE_MU_BING_SHANG_XIAN)]).toEqual(['+2%', '+200', '兵']);
});

test('attack and defence count three times, percentages not at all', () => {
  // 100 × 3 + 10 + 20 = 330. If the 7 of `BAO_SHANG` counted too, the sum would be 337.
  const list = [new AttVo(AttType.BAO_JI, 10), new AttVo(AttType.GONG_JI, 100), new AttVo(AttType.BAO_SHANG, 7)];
  expect(AttConst.getFightByAttVoList([...list, new AttVo(AttType.MING_ZHONG, 20)])).toBe(330);
});

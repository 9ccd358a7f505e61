/*
 * Checks how MoneyUtil writes amounts, converts between item ids and types, and decides whether a
 * player can pay. The tests put amounts into the player's record, and ordinary items into the bag,
 * then compare what MoneyUtil makes of both. The words for the units are set before each test,
 * since the expected texts contain them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { BagManager } from '#items/bag/BagManager';
import { PropMsgVo } from '#items/prop/messages';
import { PropManager } from '#items/prop/PropManager';
import { RoleManager } from '#player/role/RoleManager';
import { make } from '#sandbox/game/records';
import { LanguageUtil } from '../text/LanguageUtil';
import { MoneyId } from './MoneyId';
import { MoneyType } from './MoneyType';
import { MoneyUtil } from './MoneyUtil';

beforeEach(() => {
  forgetSingles();
  LanguageUtil.putLanguage({ 2000: { word: '万' }, 2001: { word: '亿' }, 2003: { word: '元宝' } });
});

// The decimal goes only above 1000 units: 12,345,678 gives 1234.5 and is cut to 1234, while
// 10,000,999 gives exactly 1000 and has no decimal to lose.
test.each([
  [0, '0'],
  [9999, '9999'],
  [12345, '1.2万'],
  [20000, '2万'],
  [10_000_999, '1000万'],
  [12_345_678, '1234万'],
  [100_000_000, '1亿'],
  [123_456_789, '1.2亿'],
])('%i is written as %s', (amount, text) => {
  expect(MoneyUtil.formatMoney(amount)).toBe(text);
});

test('prices are rounded up, and troops are whole up to a limit', () => {
  // 12,001 is 12.001 thousands, which is rounded up to 13 and written as 1.3.
  const prices = [9999, 10000, 12001, 19500, 123_000_000].map(MoneyUtil.formatTenThousandMoney);
  expect(prices).toEqual(['9999', '1万', '1.3万', '2万', '12300万']);
  // The arrow function keeps `map` from passing the index as the limit.
  expect([999_999, 1_234_567].map((count) => MoneyUtil.formatTenThousandMoney2(count))).toEqual(['999999', '123.4万']);
  // An amount equal to the limit is already shortened.
  expect(MoneyUtil.formatTenThousandMoney2(50_000, 50_000)).toBe('5万');
});

// After the label come the item id, the type found from that id, the real type, the icon, and the
// amounts by id and by type. The two types differ for conquest coins, which are `oneWay`; the two
// amounts differ for dragon points, which are `byType`.
test.each([
  ['gold', MoneyId.GOLD_COIN, MoneyType.GOLD_COIN_CONFIG, MoneyType.GOLD_COIN_CONFIG, 2, 7, 7],
  ['city defence', MoneyId.CITY_DEFENSE, MoneyType.CITY_DEFENSE, MoneyType.CITY_DEFENSE, 99, 8, 8],
  ['hegemony coins', MoneyId.HEGEMONY_COIN, MoneyType.HEGEMONY_COIN, MoneyType.HEGEMONY_COIN, 40, 0, 0],
  ['conquest coins', MoneyId.CONQUER_COIN, 0, MoneyType.CONQUER_COIN, null, 9, 9],
  ['dragon points', MoneyId.DRAGON_SCORE, MoneyType.DRAGON_SCORE, MoneyType.DRAGON_SCORE, null, -1, 6],
  [
    'the city’s experience',
    MoneyId.MAINCITY_EXP,
    MoneyType.MAINCITY_EXP_CONFIG,
    MoneyType.MAINCITY_EXP_CONFIG,
    12,
    -1,
    0,
  ],
  ['a fragment', MoneyId.GOD_WEAPON_LSS, 0, null, 110018, -1, 0],
])('%s: item, type, picture and amount', (_, id, typeOfId, type, icon, countById, countByType) => {
  Object.assign(RoleManager.selfPlayerVo, { goldCoin: 7, cityDefense: 8, conquerIcon: 9, dragonScore: 6 });
  expect(MoneyUtil.changeIdToType(id)).toBe(typeOfId);
  // A currency without a type is looked up as −1, which has no item id and so gives 0.
  expect(MoneyUtil.changeTypeToId(type ?? -1)).toBe(type ? id : 0);
  expect(MoneyUtil.getMoneyIconUrlByTid(id)).toBe(icon ? `moneyIcon_json.moneyIcon_${icon}_png` : '');
  expect([MoneyUtil.getMoneyCountByTid(id), MoneyUtil.getMoneyCountByType(type ?? -1)]).toEqual([
    countById,
    countByType,
  ]);
});

test('who can’t pay is told what he lacks, if he is to be told', () => {
  const ITEM = 110011;
  PropManager.getInstance().props.parse({ [ITEM]: { name: '募兵令' } });
  BagManager.getInstance().parseBagMsgData([make(PropMsgVo, { id: 1, tid: ITEM, count: 3 })]);
  Object.assign(RoleManager.selfPlayerVo, { goldCoin: 7, dragonScore: 6 });
  const told = vi.spyOn(MoneyUtil, 'showShortage').mockReturnValue();
  expect(MoneyUtil.judgeMeetMoneyCount(MoneyType.GOLD_COIN_CONFIG, 7)).toBe(true);
  expect(MoneyUtil.judgeMeetMoneyCount(MoneyType.DRAGON_SCORE, 6)).toBe(true);
  expect(MoneyUtil.judgeMeetMoneyCountByTid(ITEM, 3)).toBe(true);
  // RMB has no item id, so even a price of 0 can't be met, and nobody is told.
  expect(MoneyUtil.judgeMeetMoneyCount(MoneyType.RMB, 0)).toBe(false);
  expect(MoneyUtil.judgeMeetMoneyCount(MoneyType.GOLD_COIN_CONFIG, 8, false, false)).toBe(false);
  expect(told).not.toHaveBeenCalled();
  expect(MoneyUtil.judgeMeetMoneyCount(MoneyType.GOLD_COIN_CONFIG, 8)).toBe(false);
  expect(MoneyUtil.judgeMeetMoneyCountByTid(ITEM, 4)).toBe(false);
  // Gold was asked for by its type but is reported by its item id.
  expect(told.mock.calls).toEqual([
    [MoneyId.GOLD_COIN, 8],
    [ITEM, 4],
  ]);
  // The function is a static field, so the mock would otherwise stay in place after this test.
  told.mockRestore();
  expect([MoneyId.GOLD_COIN, ITEM].map(MoneyUtil.getMoneyNameById)).toEqual(['元宝', '募兵令']);
  // Gold comes from the record; the other item isn't there, so its 3 come from the bag.
  expect([MoneyId.GOLD_COIN, ITEM].map(MoneyUtil.getItemCountbytid)).toEqual([7, 3]);
});

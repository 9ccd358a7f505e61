/*
 * Compares the level descriptions of many buildings with a table of expected texts. `brief` first
 * replaces the colour markup with brackets, which keeps the table readable.
 */
import { expect, test } from 'vitest';
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { enterWorld } from '#test/game/startClient';
import { MainCityUtil } from './MainCityUtil';

/** Shortens the markup: white values become [values], and green gains become {gains}. */
const brief = (markup: string) =>
  markup
    .replace(/<font color='#f0f0f1'>(.*?)<\/font>/g, '[$1]')
    .replace(/<font color='#22e122'>(.*?)<\/font>/g, '{$1}');

/**
 * A gain of zero is written for the wall and the altar, but left out for the soldier level of a
 * camp. The last two rows expect an empty text.
 */
const CASES: readonly (readonly [buildId: number, level: number, text: string])[] = [
  [Id.MAINCITY, 5, '其他建筑可升至6级'],
  [2001, 2, '产量：[1800/小时]{+600}\n容量：[14400 ]{+4800}'],
  [Id.PRODUCE_TRAINING, 20, '产量：[4200/小时]\n容量：[33600 ]'],
  [Id.CAMP, 3, '兵力上限：[5000]{+1000}\n单次募兵：[700]{+100}\n士兵等级：[1]'],
  [Id.CAVALRY_CAMP, 4, '兵力上限：[6000]{+1000}\n单次募兵：[800]{+100}\n士兵等级：[1]{+1}'],
  [Id.WALL, 4, '城防上限：3000{+500}\n驻防队伍：1{+0}'],
  [Id.FORGE, 5, '打造加速：[12.5%]{+2.5%}'],
  [Id.FORGE, 20, '打造加速：[50%]'],
  [Id.STORE, 1, '保护木材：[20000]{+10000}\n保护粮食：[24000]{+12000}\n保护石料：[12000]{+6000}'],
  [Id.ALTAR, 2, '免费祭祀：[4]{+0}\n祭祀上限：[14]{+2}'],
  [Id.ALTAR, 0, ''],
  [Id.MARKET, 1, ''],
];

// The top level is 20 for all rows, so rows with level 20 show no gain.
test('each building says what its level gives, and below the top what the next one adds', async () => {
  await enterWorld();
  expect(CASES.map(([id, level]) => [id, level, brief(MainCityUtil.getUpgradDesc(level, 20, id))])).toEqual(CASES);
});

/*
 * Crosses three groups of cities with seven targets, keyed by group and place from 101 to 307. The
 * % in a tip gives way to the group's name.
 */
import { MoneyId } from '#core/money/MoneyId';

const GROUPS = ['关隘', '郡城', '州城'];
const [OWN, NATION] = [1, 2];

/** `deed` and `need` are for the stand-in. */
const TARGETS = [
  { target: OWN, deed: 'nationWar', need: 1, tips: '参加1次%的国战' },
  { target: OWN, deed: 'nationWar', need: 5, tips: '参加5次%的国战' },
  { target: OWN, deed: 'nationWarDamage', need: 5000, tips: '在%的国战中杀敌5000' },
  { target: OWN, deed: 'nationWarDamage', need: 50_000, tips: '在%的国战中杀敌50000' },
  { target: NATION, deed: 'takeCity', need: 1, tips: '本国攻占1座%' },
  { target: NATION, deed: 'takeCity', need: 3, tips: '本国攻占3座%' },
  { target: NATION, deed: 'takeCity', need: 6, tips: '本国攻占6座%' },
];

export default Object.fromEntries(
  GROUPS.flatMap((name, at) =>
    TARGETS.map((row, i) => {
      // The factor runs from 1 to 4 over the player's own goals and starts again at 1 for the
      // nation's. The last goal of the second group is worth 2 * 3 = 6, so it pays 120 gold coins.
      const worth = (at + 1) * (1 + (i % 4));
      const award = [
        { tid: MoneyId.GOLD_COIN, num: 20 * worth },
        { tid: MoneyId.REPUTATION, num: 100 * worth },
        { tid: MoneyId.FOOD, num: 5000 * worth },
      ];
      return [100 * (at + 1) + i + 1, { ...row, city: at + 1, tips: row.tips.replace('%', name), award }];
    }),
  ),
);

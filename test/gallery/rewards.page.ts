import type { Stage } from '#engine/display/Stage';
import { furnish } from '#test/game/furnish';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { GetRewardTipsPanel2 } from '#ui/reward/GetRewardTipsPanel2';

const SWORD = { tid: 115104, count: 1 };
const REWARDS = [
  { tid: 100002, count: 500 },
  { tid: 100004, count: 120_000 },
  { tid: 110031, count: 20 },
  { tid: 120103, count: 2 },
  { tid: 131001, count: 30 },
  SWORD,
  { tid: 110052, count: 1 },
];

/** Rewards one after the other: a single one, several, more than there is room for, and those to be confirmed. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  GetRewardTipsPanel.show([SWORD]);
  GetRewardTipsPanel.show(REWARDS);
  GetRewardTipsPanel.show([...REWARDS, ...REWARDS, ...REWARDS], () => {
    GetRewardTipsPanel2.getInstance().show([...REWARDS, SWORD, SWORD, SWORD]);
  });
}

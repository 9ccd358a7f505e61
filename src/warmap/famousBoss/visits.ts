/*
 * Lists the hunt's views for the tour, each with the taps that lead there. Every visit starts from
 * the same state, with the hunt begun by a command.
 */
import type { Visit } from '#test/tour/Visit';
import { toTile } from '#test/tour/ways';

const HUNT = { start: 'late', gm: ['famous hunt'] } as const;
/**
 * A list of steps, so the visits spread it before their own.
 */
const TO_BOSS = toTile(113, 166);

export default [
  { name: 'FamousBossMainPanel', ...HUNT, steps: ['icon:FAMOUS_BOSS'] },
  { name: 'FunIntroductionPanel', ...HUNT, steps: ['icon:FAMOUS_BOSS', 'gBtnIntroduce'] },
  { name: 'FamousBossRankAwardPanel', ...HUNT, steps: ['icon:FAMOUS_BOSS', 'gBtnAward'] },
  { name: 'on the map', ...HUNT, steps: [...TO_BOSS] },
  { name: 'FamousBossDetailPanel', ...HUNT, steps: [...TO_BOSS, '讨伐'] },
  {
    name: 'the records',
    ...HUNT,
    steps: [...TO_BOSS, '讨伐', 'gBtnAttack', { wait: 500 }, 'gBtnExpedition', { wait: 14_000 }, '54,930'],
  },
] satisfies Visit[];

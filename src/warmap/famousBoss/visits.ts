import type { Visit } from '#test/tour/Visit';

const HUNT = { start: 'late', gm: ['famous hunt'] } as const;
const TO_BOSS = ['@ENTER_WARFARE_MAP={"pos":{"x":113,"y":166},"showMenu":true}', { wait: 3500 }] as const;

export default [
  { name: 'FamousBossMainPanel', ...HUNT, steps: ['@OPEN_FAMOUS_BOSS_PANEL'] },
  { name: 'FamousBossRankAwardPanel', ...HUNT, steps: ['@OPEN_FAMOUS_BOSS_PANEL', 'gBtnAward'] },
  { name: 'on the map', ...HUNT, steps: [...TO_BOSS] },
  { name: 'FamousBossDetailPanel', ...HUNT, steps: [...TO_BOSS, '讨伐'] },
  {
    name: 'the records',
    ...HUNT,
    steps: ['@MAP_START_ATTACK={"embattleId":1,"posX":113,"posY":166}', { wait: 14_000 }, '54,930'],
  },
  {
    name: 'the report',
    gm: HUNT.gm,
    steps: [
      '@MAP_START_ATTACK={"embattleId":1,"posX":113,"posY":166}',
      { wait: 14_000 },
      '@SHOW_MAIL_PANEL=1',
      { wait: 400 },
      '320,210',
    ],
  },
] satisfies Visit[];

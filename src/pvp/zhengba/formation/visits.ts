import type { Visit } from '#test/tour/Visit';

const joined = { start: 'late', gm: ['join contest'] } satisfies Partial<Visit>;
const army = (embattleId: number) => [
  '@SHOW_ZHENGBA',
  { wait: 4000 },
  `@OPEN_ZHENGBA_EMBATTLE_PANEL={"embattleId":${embattleId}}`,
];
const FIRST_PLACE = '500,370';
const SETTLED = { wait: 500 };

export default [
  { name: 'ZhengbaEmbattlePanel', ...joined, steps: [...army(1), SETTLED] },
  { name: 'ZhengbaEmbattleDistributeSoldierView', ...joined, steps: [...army(1), 'gBtnDistribute', SETTLED] },
  { name: 'ZhengbaHeroSelectPanel', ...joined, steps: [...army(4), FIRST_PLACE] },
] satisfies Visit[];

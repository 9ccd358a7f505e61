import type { Visit } from '#test/tour/Visit';

const enemy = (heroId: number, level: number, star: number) => ({
  heroId,
  level,
  star,
  quality: 0,
  fight: level * 310,
});

const STAGE = {
  title: '第12关',
  heroList: [enemy(4001, 30, 18), enemy(1003, 28, 12), null, enemy(3005, 26, 6), null, enemy(4003, 27, 36)],
  rewards: [
    { tid: 100218, count: 2 },
    { tid: 115103, count: 1 },
  ],
  hasFirstAward: true,
  prizePic: 'trial_json.trial_awardText_2_png',
  showRecord: true,
  recordLblStr: '最低战力通关：常山小将',
  canSweep: true,
  attBtnFun: null,
};

const CAMPAIGN = '@OPEN_HERO_BATTLE_PANEL={"embattleId":1}';
const challenge = (team: number) => `@OPEN_COM_EMBATTLE_PANEL=${JSON.stringify({ EmbattleId: team, data: STAGE })}`;
const FIRST_PLACE = '500,370';
const MARCHED_IN = { wait: 400 };

export default [
  { name: 'HeroBattleListPanel', steps: [CAMPAIGN, MARCHED_IN] },
  { name: 'a full team, dragged', start: 'late', steps: [CAMPAIGN, { drag: ['500,370', '230,760'] }, MARCHED_IN] },
  {
    name: 'a group skill',
    steps: [challenge(20), 'gBtnOneKey', MARCHED_IN, '146,920'],
  },
  { name: 'an adviser skill', steps: [CAMPAIGN, '160,986'] },
  { name: 'HeroSelectPanel', steps: ['@OPEN_SELECT_HERO_PANEL={"embattleId":1,"heroId":0}'] },
  { name: 'nobody to pick', start: 'new', steps: [CAMPAIGN, FIRST_PLACE] },
  { name: 'ComEmbattlePanel', steps: [challenge(9)] },
  { name: 'ComSelectHeroPanel', steps: [challenge(21), FIRST_PLACE] },
  { name: 'BattleBossDetailsView', steps: [challenge(9), 'gBtnEnemyEmbattle', MARCHED_IN] },
] satisfies Visit[];

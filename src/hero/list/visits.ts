import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'HeroEnterPanel', steps: ['gBtnHero', { until: '已拥有' }] },
  { name: 'those who are missing', steps: ['gBtnHero', '未拥有'] },
  { name: 'thirty heroes', start: 'late', steps: ['@SHOW_HERO_ENTER_PANEL'] },
  { name: 'no hero yet', start: 'new', steps: ['@SHOW_HERO_ENTER_PANEL'] },
  { name: 'HeroListPanel', start: 'late', steps: ['@OPEN_HERO_LIST_PANEL'] },
] satisfies Visit[];

/*
 * Lists tours through the hero windows as plain data; `satisfies` checks the entries yet keeps
 * their own inferred type.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'HeroEnterPanel', steps: ['gBtnHero', { until: '已拥有' }] },
  { name: 'those who are missing', steps: ['gBtnHero', '未拥有'] },
  { name: 'thirty heroes', start: 'late', steps: ['gBtnHero'] },
  { name: 'no hero yet', start: 'new', steps: ['gBtnHero'] },
  { name: 'HeroListPanel', start: 'late', steps: ['@OPEN_HERO_LIST_PANEL'] },
] satisfies Visit[];

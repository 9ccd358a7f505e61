/*
 * Describes how a test tour reaches each team window and some of its states. The steps of a visit
 * run in order, and a string can chain several taps with `>`, each given by a control's name, a
 * label or a position.
 */
import type { Visit } from '#test/tour/Visit';

const CAMPAIGN = 'gBtnRegion > gBtnAttack > gBtnEmbattle';
const TOWER = 'gBtnGameHall > 千层塔 > 点击挑战';
/** The first tap removes the hero from the place, the second one opens the choice of another. */
const FIRST_PLACE = '500,370 > 500,370';
/**
 * A pause for windows whose heroes must have reached their places.
 */
const MARCHED_IN = { wait: 400 };

export default [
  { name: 'HeroBattleListPanel', steps: [CAMPAIGN, MARCHED_IN] },
  { name: 'a full team, dragged', start: 'late', steps: [CAMPAIGN, { drag: ['500,370', '230,760'] }, MARCHED_IN] },
  { name: 'a group skill', start: 'late', steps: [TOWER, 'gBtnEmbattle', MARCHED_IN, '146,920'] },
  { name: 'an adviser skill', steps: [CAMPAIGN, '160,986'] },
  { name: 'HeroSelectPanel', steps: [CAMPAIGN, FIRST_PLACE] },
  { name: 'ComEmbattlePanel', steps: [TOWER, 'gBtnEmbattle'] },
  { name: 'ComSelectHeroPanel', steps: [TOWER, 'gBtnEmbattle', '500,370'] },
  { name: 'BattleBossDetailsView', steps: [TOWER] },
] satisfies Visit[];

/*
 * Lists the taps that lead a test tour to each pet view. Longer paths spread the shorter ones, so
 * a changed button on the way to the pets or the team is corrected in one place.
 */
import type { Visit } from '#test/tour/Visit';

const PETS = ['gBtnHero > 灵兽'];
const TEAM = ['building:WALL > gBtnOther > gBtnEmbattle'];
/**
 * Includes the taps on two pets after the page is opened, so the visits built on it start with
 * those taps made.
 */
const ARRANGE = [...TEAM, '灵兽', '麒麟', '青龙'];

export default [
  { name: 'PetListTabView', start: 'late', steps: PETS },
  { name: 'PetDetailView', start: 'late', steps: [...PETS, '麒麟'] },
  { name: 'PetTabStarView', start: 'late', steps: [...PETS, '玄龟', 'gBtnStar'] },
  { name: 'PetSkillTips', start: 'late', steps: [...PETS, '朱雀', 'gIcon'] },
  { name: 'PetShowAllView', start: 'late', steps: ['gBtnHero > 灵兽 > gBtnGallery'] },
  { name: 'PetEmbattleView', start: 'late', steps: ARRANGE },
  { name: 'PetSelectQueueView', start: 'late', steps: [...ARRANGE, 'gBtnQueues', '存入'] },
  { name: 'PetQueueRenameView', start: 'late', steps: [...ARRANGE, 'gBtnQueues', '改名'] },
  { name: 'PetFightQueueBtn', start: 'late', gm: ['add pet 8'], steps: [...ARRANGE, 'gBtnSave'] },
] satisfies Visit[];

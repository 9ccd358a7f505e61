import type { Visit } from '#test/tour/Visit';

const PETS = ['@SHOW_HERO_ENTER_PANEL=3'];
const TEAM = ['@OPEN_COM_EMBATTLE_PANEL={"EmbattleId":1,"data":{}}'];
const ARRANGE = [...TEAM, '灵兽', '麒麟', '青龙'];

export default [
  { name: 'PetListTabView', start: 'late', steps: PETS },
  { name: 'PetDetailView', start: 'late', steps: [...PETS, '麒麟'] },
  { name: 'PetTabStarView', start: 'late', steps: [...PETS, '玄龟', 'gBtnStar'] },
  { name: 'PetSkillTips', start: 'late', steps: [...PETS, '朱雀', 'gIcon'] },
  { name: 'PetShowAllView', start: 'late', steps: ['@OPEN_PET_SHOWALL_VIEW'] },
  { name: 'PetEmbattleView', start: 'late', steps: ARRANGE },
  { name: 'PetSelectQueueView', start: 'late', steps: [...ARRANGE, 'gBtnQueues', '存入'] },
  { name: 'PetQueueRenameView', start: 'late', steps: [...ARRANGE, 'gBtnQueues', '改名'] },
  { name: 'PetFightQueueBtn', start: 'late', gm: ['add pet 8'], steps: [...ARRANGE, 'gBtnSave'] },
] satisfies Visit[];

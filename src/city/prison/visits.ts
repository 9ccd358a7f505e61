import type { Visit } from '#test/tour/Visit';

const PRISON = '@OPEN_PRISON_PANEL';
const CAUGHT = '@OPEN_PRISON_CATCH_SUCCESS_PANEL=4009';

export default [
  { name: 'PrisonPanel', steps: [PRISON] },
  { name: 'empty', start: 'new', steps: [PRISON] },
  { name: 'a blow', start: 'late', gm: ['question prisoner 1 100'], steps: [PRISON, '320,480', { wait: 1300 }] },
  { name: 'broken', gm: ['question prisoner 2 0'], steps: [PRISON] },
  { name: 'RulesPanel', steps: [PRISON, 'gBtnRules'] },
  { name: 'PrisonCatchSuccessPanel', steps: [CAUGHT] },
  { name: 'PrisonLovePanel', steps: [{ open: 'prison.PrisonLovePanel', with: 3005 }, { wait: 600 }] },
  { name: 'ReputationNotEnoughTipsView', steps: [CAUGHT, '320,600'] },
] satisfies Visit[];

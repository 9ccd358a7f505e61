import type { Visit } from '#test/tour/Visit';

const OPEN = '@OPEN_TALENT_PANEL';

export default [
  { name: 'TalentPanel', start: 'late', steps: [OPEN, 'gSwitch_1', '劝课农桑', 'gBtnMax', { wait: 2500 }] },
  { name: 'TalentProgressPanel', steps: [OPEN, '厉兵秣马', { wait: 200 }] },
  { name: 'a locked talent', steps: [OPEN, '@OPEN_TALENT_PROGRESS_PANEL={"groupId":1,"id":108}'] },
] satisfies Visit[];

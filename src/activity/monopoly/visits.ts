import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_OPERATE_ACTIVITY_PANEL=19';

export default [
  { name: 'MonoployPanel', steps: [PAGE] },
  { name: 'MonoployStageAwardPanel', steps: [PAGE, 'gBigBox'] },
] satisfies Visit[];

/*
 * Gives the tour the steps that lead to two windows of the activity.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:OPERATE_ACTIVITY > 富甲天下';

export default [
  { name: 'MonoployPanel', steps: [PAGE] },
  { name: 'MonoployStageAwardPanel', steps: [PAGE, 'gBigBox'] },
] satisfies Visit[];

/*
 * Tour visits that start from the icon; three go on to an entry and a coordinate step.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'StrongerPanel', steps: ['icon:STRONGER'] },
  { name: 'resources', steps: ['icon:STRONGER > 获取资源', '550,270'] },
  { name: 'teams', steps: ['icon:STRONGER > 阵容推荐', '550,270'] },
  { name: 'questions', steps: ['icon:STRONGER > 常见问题', '550,270'] },
] satisfies Visit[];

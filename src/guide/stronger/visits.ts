import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'StrongerPanel', steps: ['@OPEN_STRONGER_PANEL'] },
  { name: 'resources', steps: ['@OPEN_STRONGER_PANEL=1', '550,270'] },
  { name: 'teams', steps: ['@OPEN_STRONGER_PANEL=2', '550,270'] },
  { name: 'questions', steps: ['@OPEN_STRONGER_PANEL=3', '550,270'] },
] satisfies Visit[];

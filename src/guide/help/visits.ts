import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'HelpCenterPanel', steps: ['@OPEN_HELP_CENTER'] },
  { name: 'an article', steps: ['@OPEN_HELP_CENTER=3101'] },
] satisfies Visit[];

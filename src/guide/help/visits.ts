/*
 * Lists two visits, each with the steps that lead there.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'HelpCenterPanel', steps: ['icon:HELP_CENTER'] },
  { name: 'an article', steps: ['gBtnMail', 'gBtnHelp'] },
] satisfies Visit[];

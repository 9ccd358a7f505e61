/*
 * Gives the steps that lead a tour to each of the settings windows.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'MainRoleSettingView', steps: ['gGroupPortrait', 'gBtn_setting', 'gBtnWarning'] },
  { name: 'ProblemFeedbackPanel', steps: ['gGroupPortrait', 'gBtn_setting', 'gBtnFeedback', '游戏建议'] },
] satisfies Visit[];

/*
 * Lists for each of five profile windows the steps that lead to it; satisfies checks every entry
 * against Visit.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'MainRolePanel', steps: ['gGroupPortrait'] },
  { name: 'MainRoleResInfoView', steps: ['gGroupPortrait', 'gBtn_all'] },
  { name: 'RenamePanel', steps: ['gGroupPortrait', 'gBtnRename', 'gBtnRandom'] },
  { name: 'ReSexPanel', steps: ['gGroupPortrait', 'gBtnReSex'] },
  { name: 'OtherPlayerInfoPanel', steps: ['icon:RANK_ICON > 卧龙岗主', { until: '加好友' }] },
] satisfies Visit[];

import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'MainRolePanel', steps: ['gGroupPortrait'] },
  { name: 'MainRoleResInfoView', steps: ['gGroupPortrait', 'gBtn_all'] },
  { name: 'RenamePanel', steps: ['gGroupPortrait', 'gBtnRename', 'gBtnRandom'] },
  { name: 'ReSexPanel', steps: ['gGroupPortrait', 'gBtnReSex'] },
  { name: 'OtherPlayerInfoPanel', steps: ['@OPEN_OTHER_PLAYER_INFO_PANEL="4295057297"', { until: '加好友' }] },
  { name: 'a beginner', steps: ['@OPEN_OTHER_PLAYER_INFO_PANEL="4295057336"', { until: '加好友' }] },
] satisfies Visit[];

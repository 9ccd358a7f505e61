import type { Visit } from '#test/tour/Visit';

const OPEN = '@OPEN_COUNTRY_VIEW';
const OFFICES = [OPEN, 'gBtn_Official'];
const HONOUR = [OPEN, 'gBtn_Honour', { wait: 500 }];
const DONATIONS = ['@OPEN_COUNTRY_BUILD_VIEW', ...[1, 2, 3, 4].flatMap(() => ['gBtnGive', { wait: 300 }])];
const member = { start: 'late' } as const;
const king = { start: 'late', gm: ['set office 1'] } as const;
const changing = { start: 'late', gm: ['skip days 2'] } as const;

export default [
  { name: 'CountryPanel', ...member, steps: ['国家'] },
  { name: 'CountryBuildView', ...member, steps: [OPEN, 'gBtnUpLevel', 'gBtnGive', { wait: 500 }, 'gBtnGive'] },
  { name: 'NobilityView', ...member, steps: [OPEN, 'gBtnUpNobility'] },
  { name: 'CountryLogPanel', ...member, steps: [OPEN, 'gBtn_Log'] },
  { name: 'CountryHelpView', ...member, steps: [OPEN, 'gBtn_Help'] },
  { name: 'CountryGiftView', ...member, steps: [OPEN, 'gBtn_Gift'] },
  { name: 'CountryTaskPanel', ...member, steps: [OPEN, 'gBtn_Task'] },
  { name: 'HonourPanel', ...member, steps: HONOUR },
  { name: 'a box waits', ...member, gm: ['skip hours 1'], steps: [...DONATIONS, ...HONOUR] },
  { name: 'HonourAwardBox', ...member, steps: [...HONOUR, '76,310'] },
  { name: 'HonourBox', ...member, steps: ['@OPEN_HONOUR_BOX'] },
  { name: 'OfficalPanel', ...member, steps: OFFICES },
  { name: 'OfficalRightPanel', ...member, steps: [...OFFICES, 'gBtnRight'] },
  { name: 'VotePanel', ...member, steps: [...OFFICES, 'gBtnVote', { until: '我的选票' }, { wait: 500 }] },
  { name: 'no gifts', steps: [OPEN, 'gBtn_Gift'] },
  { name: 'writing the notice', ...king, steps: [OPEN, 'gBtnNotice'] },
  { name: 'OfficalOrderPanel', ...king, steps: [...OFFICES, '点击任命'] },
  { name: 'OfficalFirePanel', ...king, steps: [...OFFICES, '116,952'] },
  { name: 'OfficalAbdicationPanel', ...king, steps: [...OFFICES, 'gBtnAbdication'] },
  { name: 'OfficalSendCallView', ...king, steps: ['@OPEN_COUNTRY_CALL_PANEL'] },
  { name: 'CampRenamePanel', ...king, steps: ['@OPEN_CAMP_RENAME_PANEL'] },
  {
    name: 'OfficalCallBackView',
    start: 'late',
    gm: ['ally call'],
    steps: ['@OPEN_CALL_BACK_VIEW={"campCallId":"1"}', { until: '召唤同袍' }],
  },
  { name: 'ChangeCountryPanel', ...changing, steps: [OPEN, 'gBtnChangeCountry'] },
  {
    name: 'NewJourneyTipsView',
    start: 'late',
    gm: ['skip days 3'],
    steps: [OPEN, 'gBtnChangeCountry', 'gImgIcon2', 'gBtnOk', '确定', { until: '你已加入' }],
  },
] satisfies Visit[];

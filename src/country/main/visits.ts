/*
 * Lists the visits that lead a tour to each country window, as data only. A visit has a name, the
 * state of the game to start from and the steps to take there, which are taps on names, texts or
 * points, and waits. Shared beginnings are constants, spread into the visits that need them.
 */
import type { Visit } from '#test/tour/Visit';
import { lookAtTile, toTile } from '#test/tour/ways';

const OPEN = 'gBtnCampSystem';
const OFFICES = [OPEN, 'gBtn_Official'];
const HONOUR = [OPEN, 'gBtn_Honour', { wait: 500 }];
/**
 * Expands to four taps on the donate button with a pause after each, which makes ten steps in all
 * with the two that open the window.
 */
const DONATIONS = [OPEN, 'gBtnUpLevel', ...[1, 2, 3, 4].flatMap(() => ['gBtnGive', { wait: 300 }])];
const member = { start: 'late' } as const;
/**
 * The merge comes before the office in the list, and only this state is used for the renaming.
 */
const kingAfterMerge = { start: 'late', gm: ['merge server', 'set office 1'] } as const;
const king = { start: 'late', gm: ['set office 1'] } as const;
const changing = { start: 'late', gm: ['skip days 2'] } as const;

/**
 * `satisfies` checks each entry against `Visit` without widening its type. A `gm` written after
 * the spread, as in 'a box waits', replaces one from the shared state.
 */
export default [
  { name: 'CountryPanel', ...member, steps: ['国家'] },
  { name: 'CountryBuildView', ...member, steps: [OPEN, 'gBtnUpLevel', 'gBtnGive', { wait: 500 }, 'gBtnGive'] },
  { name: 'NobilityView', ...member, steps: [OPEN, 'gBtnUpNobility'] },
  { name: 'CountryLogPanel', ...member, steps: [OPEN, 'gBtn_Log'] },
  { name: 'CountryHelpView', ...member, steps: [OPEN, 'gBtn_Help'] },
  { name: 'CountryGiftView', ...member, steps: [OPEN, 'gBtn_Gift'] },
  { name: 'CountryTaskPanel', ...member, steps: [OPEN, 'gBtn_Task'] },
  { name: 'HonourPanel', ...member, steps: HONOUR },
  {
    name: 'a box waits',
    ...member,
    gm: ['skip hours 1'],
    steps: [...DONATIONS, 'gBtnClose', 'gBtn_Honour', { wait: 500 }],
  },
  { name: 'HonourAwardBox', ...member, steps: [...HONOUR, '76,310'] },
  { name: 'HonourBox', ...member, steps: [...HONOUR, 'gImgBox'] },
  { name: 'OfficalPanel', ...member, steps: OFFICES },
  { name: 'OfficalRightPanel', ...member, steps: [...OFFICES, 'gBtnRight'] },
  { name: 'VotePanel', ...member, steps: [...OFFICES, 'gBtnVote', { until: '我的选票' }, { wait: 500 }] },
  { name: 'no gifts', steps: [OPEN, 'gBtn_Gift'] },
  { name: 'writing the notice', ...king, steps: [OPEN, 'gBtnNotice'] },
  { name: 'OfficalOrderPanel', ...king, steps: [...OFFICES, '点击任命'] },
  { name: 'OfficalFirePanel', ...king, steps: [...OFFICES, 'gTxtName#4'] },
  { name: 'OfficalAbdicationPanel', ...king, steps: [...OFFICES, 'gBtnAbdication'] },
  { name: 'OfficalSendCallView', ...king, steps: [...toTile(120, 160), 'gBtnOperation_6'] },
  { name: 'CampRenamePanel', ...kingAfterMerge, steps: [OPEN, 'gBtnRename'] },
  {
    name: 'OfficalCallBackView',
    start: 'late',
    gm: ['ally call'],
    steps: [...lookAtTile(4, 68), 'pin:4_68', { until: '召唤同袍' }],
  },
  { name: 'ChangeCountryPanel', ...changing, steps: [OPEN, 'gBtnChangeCountry'] },
  {
    name: 'NewJourneyTipsView',
    start: 'late',
    gm: ['skip days 3'],
    steps: [OPEN, 'gBtnChangeCountry', 'gImgIcon2', 'gBtnOk', '确定', { until: '你已加入' }],
  },
] satisfies Visit[];

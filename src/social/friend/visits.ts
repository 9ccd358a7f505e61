import type { Visit } from '#test/tour/Visit';

const gm = ['add request 3', 'add request 12', 'add whisper 15', 'add whisper 15', 'add whisper 9'];
const FRIENDS = '@OPEN_FRIEND_VIEW';

export default [
  { name: 'FriendPanel', gm, steps: [FRIENDS, { wait: 900 }, '400,380'] },
  { name: 'FriendAddPanel', gm, steps: [FRIENDS, 'gBtnAdd', { type: '卧龙岗主' }] },
  { name: 'FriendApplyPanel', gm, steps: [FRIENDS, 'gBtnApply', { wait: 900 }] },
  {
    name: 'FriendBlackListPanel',
    gm,
    steps: ['@SEND_BLACKLIST_ADD="4295057298"', FRIENDS, 'gBtnBlackList', { wait: 3000 }],
  },
  { name: 'FriendChatTabView', gm, steps: ['@OPEN_FRIEND_VIEW=1', { wait: 900 }] },
  {
    name: 'FriendPrivateChatFrame',
    gm,
    steps: [
      '@OPEN_FRIEND_VIEW=1',
      { wait: 900 },
      'gBtnOpen',
      { wait: 600 },
      { type: '今夜三更，我带两路人马从北门杀入，请将军在城外接应，不见不散&001' },
      'gBtnSend',
    ],
  },
  { name: 'no conversations', start: 'late', steps: ['@OPEN_FRIEND_VIEW=1'] },
] satisfies Visit[];

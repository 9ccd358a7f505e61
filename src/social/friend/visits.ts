/*
 * Scripts visits to the friend windows as data: each entry names a visit and lists steps such as
 * taps, waits and typed text. The visits open the friend icon first, because the later steps use
 * buttons that appear behind it.
 */
import type { Visit } from '#test/tour/Visit';

const gm = ['add request 3', 'add request 12', 'add whisper 15', 'add whisper 15', 'add whisper 9'];
const FRIENDS = 'icon:FRIEND_ICON';

/**
 * `satisfies` checks the entries against `Visit` without widening their inferred types.
 */
export default [
  { name: 'FriendPanel', gm, steps: [FRIENDS, { wait: 900 }, '400,380'] },
  { name: 'FriendAddPanel', gm, steps: [FRIENDS, 'gBtnAdd', { type: '卧龙岗主' }] },
  { name: 'FriendApplyPanel', gm, steps: [FRIENDS, 'gBtnApply', { wait: 900 }] },
  {
    name: 'FriendBlackListPanel',
    gm,
    steps: [FRIENDS, 'gBtnBlackList', { wait: 3000 }],
  },
  { name: 'FriendChatTabView', gm, steps: ['icon:FRIEND_ICON > 消息', { wait: 900 }] },
  {
    name: 'FriendPrivateChatFrame',
    gm,
    steps: [
      'icon:FRIEND_ICON > 消息',
      { wait: 900 },
      'gBtnOpen',
      { wait: 600 },
      { type: '今夜三更，我带两路人马从北门杀入，请将军在城外接应，不见不散&001' },
      'gBtnSend',
    ],
  },
  { name: 'no conversations', start: 'late', steps: ['icon:FRIEND_ICON > 消息'] },
] satisfies Visit[];

/*
 * Lists tours through the chat, each with a name and the steps that lead to a view: elements to
 * tap, text to type and pauses.
 */
import type { Visit } from '#test/tour/Visit';

const world = 'gImgChatPlate';

export default [
  { name: 'ChatPanel', steps: ['gImgChatPlate'] },
  {
    name: 'writing',
    steps: [world, 'gBtnExpression', '140,700', { type: '天下英雄，唯使君与操耳&003' }, '发送', { wait: 4000 }],
  },
  { name: 'expressions', steps: [world, '国家', 'gBtnExpression'] },
  { name: 'heroes to share', steps: [world, '地区', 'gBtnExpression', '分享武将'] },
  { name: 'notices', steps: [world, '争鼎', '系统'] },
  { name: 'SystemTipView', gm: ['announce 0'], steps: [{ wait: 2000 }] },
] satisfies Visit[];

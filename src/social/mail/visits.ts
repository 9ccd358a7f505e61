/*
 * Lists the tours through the mail panel as steps and waits; two of them first send letters with a
 * gm command.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'MailPanel', steps: ['gBtnMail', '战斗', '采集', '系统'] },
  { name: 'MailItemContentView', gm: ['send mail 1'], steps: ['gBtnMail', 'gTxtTitle', { wait: 500 }] },
  {
    name: 'gifts taken',
    gm: ['send mail 9'],
    steps: ['gBtnMail', '一键领取', { wait: 3000 }, '320,680', { wait: 500 }],
  },
] satisfies Visit[];

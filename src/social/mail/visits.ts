import type { Visit } from '#test/tour/Visit';

export default [{ name: 'MailPanel', steps: ['gBtnMail', '战斗', '采集', '系统'] }] satisfies Visit[];

/*
 * Names one panel and the path of steps leading to it.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'AgreementPanel', steps: ['gGroupPortrait > gBtn_setting > 用户协议'] }] satisfies Visit[];

/*
 * Opens the page from its entry under the activity icon.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'RichPayReturnPanel', steps: ['icon:OPERATE_ACTIVITY > 充值返利'] }] satisfies Visit[];

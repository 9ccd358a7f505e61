import type { Visit } from '#test/tour/Visit';

export default [{ name: 'RichPayReturnPanel', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=15'] }] satisfies Visit[];

import type { Visit } from '#test/tour/Visit';

export default [{ name: 'NewcomerTipsView', steps: ['@OPEN_NEWCOMER_BUFF_PANEL'] }] satisfies Visit[];

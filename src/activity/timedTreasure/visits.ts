import type { Visit } from '#test/tour/Visit';

export default [{ name: 'LimitedTimeTreasureView', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=6'] }] satisfies Visit[];

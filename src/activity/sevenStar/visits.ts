import type { Visit } from '#test/tour/Visit';

export default [{ name: 'SevenStarTabView', steps: ['@OPEN_SERVER_ACTVITY=8', { wait: 1500 }] }] satisfies Visit[];

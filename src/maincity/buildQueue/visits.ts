import type { Visit } from '#test/tour/Visit';

export default [{ name: 'BuildVipQueueCountView', steps: ['@OPEN_BUILD_QUEUE_VIEW'] }] satisfies Visit[];

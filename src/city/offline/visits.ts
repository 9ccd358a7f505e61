import type { Visit } from '#test/tour/Visit';

export default [{ name: 'OutLinePanel', gm: ['away minutes 135'], steps: [] }] satisfies Visit[];

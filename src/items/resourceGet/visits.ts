import type { Visit } from '#test/tour/Visit';

export default [{ name: 'ResourceGetPanel', steps: ['@OPEN_RESOURCE_GET_PANEL', '铜钱'] }] satisfies Visit[];

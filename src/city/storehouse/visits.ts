import type { Visit } from '#test/tour/Visit';

export default [{ name: 'WareHousePanel', steps: ['@OPEN_WAREHOUSE_PANEL'] }] satisfies Visit[];

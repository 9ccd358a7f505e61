import type { Visit } from '#test/tour/Visit';

export default [{ name: 'SalesView', steps: ['@OPEN_BAG_VIEW', '装备', '+45', 'gBtnSell'] }] satisfies Visit[];

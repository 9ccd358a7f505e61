import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GiftSelectPanel', steps: ['@OPEN_GIFT_SELECT_PANEL={"tid":110057,"num":1}', '关羽将魂'] },
] satisfies Visit[];

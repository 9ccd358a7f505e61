import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'SpecialFirstPayMainView', steps: ['@RIGHT_TOP_ICON_CLICK=727'] },
  { name: 'SpecialFirstPayAwardPanel', steps: ['@RIGHT_TOP_ICON_CLICK=727', '￥68'] },
] satisfies Visit[];

import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GoodsGetWay', steps: ['gGroupPortrait > gBtn_all > 武将经验'] },
  { name: 'ItemNotEnoughShowPanel', steps: ['icon:ACTIVITY_ICON > 天机占卜 > gBtnDivine'] },
] satisfies Visit[];

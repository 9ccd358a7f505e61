import type { Visit } from '#test/tour/Visit';

const REWARD = '@RIGHT_TOP_ICON_CLICK=722';

export default [
  { name: 'WarriorsRewardTabPanel', steps: [REWARD] },
  { name: 'its levels', steps: [REWARD, '等级奖励'] },
  { name: 'WarriorsRewardAdvancePanel', steps: [REWARD, 'gBtnAdvance'] },
  { name: 'ComBuyTimesPanel', steps: [REWARD, 'gBtnBuyLevel'] },
  { name: 'WarriorsUpLevelReturnPanel', steps: [REWARD, 'gBtnBuyLevel', 'gBtnBuy'] },
] satisfies Visit[];

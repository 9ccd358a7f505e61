/*
 * Lists the taps that lead a tour to the pass's windows, all starting from its icon. The last
 * visit really buys a level, as its window shows the result.
 */
import type { Visit } from '#test/tour/Visit';

const REWARD = 'icon:WARRIORS_REWARD';

export default [
  { name: 'WarriorsRewardTabPanel', steps: [REWARD] },
  { name: 'its levels', steps: [REWARD, '等级奖励'] },
  { name: 'WarriorsRewardAdvancePanel', steps: [REWARD, 'gBtnAdvance'] },
  { name: 'ComBuyTimesPanel', steps: [REWARD, 'gBtnBuyLevel'] },
  { name: 'WarriorsUpLevelReturnPanel', steps: [REWARD, 'gBtnBuyLevel', 'gBtnBuy'] },
] satisfies Visit[];

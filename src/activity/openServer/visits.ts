/*
 * Gives the test tour the steps that lead to nine views, all of them starting from the icon of the
 * open-server activity.
 */
import type { Visit } from '#test/tour/Visit';

/**
 * A box is reached through the same entry as its rank panel, with `gBox` as a second step.
 */
export default [
  { name: 'CampaignHallLevelPanel', steps: ['icon:OPEN_SERVER_ACTIVITY_ICON > 主城冲级'] },
  { name: 'campaignHallSelfFightPanel', steps: ['icon:OPEN_SERVER_ACTIVITY_ICON > 战力目标'] },
  { name: 'HeroNumPanel', steps: ['icon:OPEN_SERVER_ACTIVITY_ICON > 广纳名将'] },
  { name: 'LevelRankPanel', steps: ['icon:OPEN_SERVER_ACTIVITY_ICON > 等级比拼'] },
  { name: 'CampaignHallRankPanel', steps: ['icon:OPEN_SERVER_ACTIVITY_ICON > 战力排行'] },
  { name: 'HeroNumRankPanel', steps: ['icon:OPEN_SERVER_ACTIVITY_ICON > 点将争锋'] },
  { name: 'LevelRankBox', steps: ['icon:OPEN_SERVER_ACTIVITY_ICON > 等级比拼', 'gBox'] },
  { name: 'CampaignHallRankBox', steps: ['icon:OPEN_SERVER_ACTIVITY_ICON > 战力排行', 'gBox'] },
  { name: 'HeroNumRankBox', steps: ['icon:OPEN_SERVER_ACTIVITY_ICON > 点将争锋', 'gBox'] },
] satisfies Visit[];

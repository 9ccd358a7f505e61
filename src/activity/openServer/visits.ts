import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'CampaignHallLevelPanel', steps: ['@OPEN_SERVER_ACTVITY=1'] },
  { name: 'campaignHallSelfFightPanel', steps: ['@OPEN_SERVER_ACTVITY=2'] },
  { name: 'HeroNumPanel', steps: ['@OPEN_SERVER_ACTVITY=3'] },
  { name: 'LevelRankPanel', steps: ['@OPEN_SERVER_ACTVITY=4'] },
  { name: 'CampaignHallRankPanel', steps: ['@OPEN_SERVER_ACTVITY=5'] },
  { name: 'HeroNumRankPanel', steps: ['@OPEN_SERVER_ACTVITY=6'] },
  { name: 'the prize of a place', steps: ['@OPEN_SERVER_ACTVITY=5', '@OPEN_BOX=0'] },
] satisfies Visit[];

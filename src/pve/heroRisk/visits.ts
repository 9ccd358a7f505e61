import type { Visit } from '#test/tour/Visit';

const RISK = 'gBtnGameHall > 武将历险';
/** The window opens by itself when the adventure begins, so it is closed first. */
const ON_THE_WAY = [{ clear: true }, RISK] as const;
/** The field in the middle of the upper edge, where the boss of the floor has stood. */
const STAIRS = 'gGroupContent#3';
const SET_OUT = { start: 'late', gm: ['set risk 2 0'] } as const;
const UNCOVERED = { start: 'late', gm: ['set risk 2 1'] } as const;

export default [
  { name: 'HeroRiskDispatchPanel', steps: [RISK, 'gBtnOneKey'] },
  { name: 'HeroRiskPanel', ...SET_OUT, steps: [...ON_THE_WAY] },
  { name: 'HeroRiskBattlePanel', ...SET_OUT, steps: [...ON_THE_WAY, 'gImgHead'] },
  { name: 'HeroRiskQuickBattlePanel', ...SET_OUT, steps: [...ON_THE_WAY, 'gBtnAuto'] },
  { name: 'HeroRiskRankPanel', ...SET_OUT, steps: [...ON_THE_WAY, 'gBtnRank'] },
  { name: 'HeroRiskStageAwardPanel', ...SET_OUT, steps: [...ON_THE_WAY, 'gBtnAward'] },
  { name: 'HeroRiskBuffTips', ...SET_OUT, steps: [...ON_THE_WAY, 'gBtnBuff'] },
  { name: 'HeroRiskPeddlerPanel', ...SET_OUT, steps: [...ON_THE_WAY, 'gBtnShopToken'] },
  { name: 'HeroRiskShopPanel', ...SET_OUT, steps: [...ON_THE_WAY, 'gBtnShop'] },
  { name: 'HeroRiskRecoveryPanel', ...SET_OUT, steps: [...ON_THE_WAY, 'gBtnRecovery'] },
  { name: 'the whole floor', ...UNCOVERED, steps: [...ON_THE_WAY] },
  { name: 'HeroRiskKillGuardPanel', ...UNCOVERED, steps: [...ON_THE_WAY, 'gBtnKill'] },
  { name: 'HeroRiskAccAwardPanel', start: 'late', gm: ['set risk 1 2'], steps: [...ON_THE_WAY, STAIRS, '确定'] },
] satisfies Visit[];

import type { Visit } from '#test/tour/Visit';

const RISK = '@OPEN_HERO_RISK_PANEL';
const SET_OUT = { start: 'late', gm: ['set risk 2 0'] } as const;
const UNCOVERED = { start: 'late', gm: ['set risk 2 1'] } as const;

export default [
  { name: 'HeroRiskDispatchPanel', steps: [RISK, 'gBtnOneKey'] },
  { name: 'HeroRiskPanel', ...SET_OUT, steps: [RISK] },
  { name: 'HeroRiskBattlePanel', ...SET_OUT, steps: [RISK, 'gImgHead'] },
  { name: 'HeroRiskQuickBattlePanel', ...SET_OUT, steps: [RISK, 'gBtnAuto'] },
  { name: 'HeroRiskRankPanel', ...SET_OUT, steps: [RISK, 'gBtnRank'] },
  { name: 'HeroRiskStageAwardPanel', ...SET_OUT, steps: [RISK, 'gBtnAward'] },
  { name: 'HeroRiskBuffTips', ...SET_OUT, steps: [RISK, 'gBtnBuff'] },
  { name: 'HeroRiskPeddlerPanel', ...SET_OUT, steps: [RISK, 'gBtnShopToken'] },
  { name: 'HeroRiskShopPanel', ...SET_OUT, steps: [RISK, 'gBtnShop'] },
  { name: 'HeroRiskRecoveryPanel', ...SET_OUT, steps: [RISK, 'gBtnRecovery'] },
  { name: 'the whole floor', ...UNCOVERED, steps: [RISK] },
  { name: 'HeroRiskKillGuardPanel', ...UNCOVERED, steps: [RISK, 'gBtnKill'] },
  { name: 'HeroRiskAccAwardPanel', start: 'late', gm: ['set risk 1 2'], steps: [RISK, '320,330', '确定'] },
] satisfies Visit[];

/** The season's stages. They are texts, since the HUD's questions use their names. */
export const ZhengbaSeasonStage = {
  NOT_OPEN: 'NOT_OPEN',
  SIGN_UP: 'SIGN_UP',
  COMPETITION: 'COMPETITION',
  SHOW: 'SHOW',
} as const;
export type ZhengbaSeasonStage = keyof typeof ZhengbaSeasonStage;

/** The system parameters that say how many seconds signing up, the competition and the show last. */
const STAGE_LENGTH_PARAMS = [1121, 1122, 1123] as const;

/** When the competition and the show begin, and when the season ends. */
export function stageTimes(beginTime: number, param: (id: number) => number): number[] {
  let time = beginTime;
  return STAGE_LENGTH_PARAMS.map((id) => (time += param(id)));
}

export function stageAt(now: number, beginTime: number, param: (id: number) => number): ZhengbaSeasonStage {
  if (!beginTime || now < beginTime) return ZhengbaSeasonStage.NOT_OPEN;
  const ahead = stageTimes(beginTime, param).findIndex((time) => now < time);
  return (['SIGN_UP', 'COMPETITION', 'SHOW'] as const)[ahead] ?? ZhengbaSeasonStage.NOT_OPEN;
}

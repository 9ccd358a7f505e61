import type { GuideStage } from './GuideConst';

/** The stages whose screens come with features that a client may lack. */
const absent = new Set<string>([
  'ARENA',
  'EXPEDITION',
  'COUNTRYWAR',
  'LOGIN_GIFT',
  'THOUSAND_FLOORS_TOWER',
  'DAILY_COPY',
] satisfies GuideStage[]);

/** A feature whose screens point at the steps of a stage says so in its `register.ts`; else it is passed over. */
export function registerGuideStage(stage: GuideStage): void {
  absent.delete(stage);
}

export const isStageOffered = (stage: string): boolean => !absent.has(stage);

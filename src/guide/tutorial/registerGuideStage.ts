import type { GuideStage } from './GuideConst';

/** The stages that need a certain feature. They are skipped unless that feature has registered them. */
const absent = new Set<string>([
  'ARENA',
  'EXPEDITION',
  'COUNTRYWAR',
  'LOGIN_GIFT',
  'THOUSAND_FLOORS_TOWER',
  'DAILY_COPY',
] satisfies GuideStage[]);

/**
 * A feature whose screens point at the steps of a stage calls this in its `register.ts`. Without it, the stage is
 * skipped.
 */
export function registerGuideStage(stage: GuideStage): void {
  absent.delete(stage);
}

export const isStageOffered = (stage: string): boolean => !absent.has(stage);

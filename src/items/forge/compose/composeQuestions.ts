import type { PageClass } from '#ui/window/PopTabPanel';

export const composeQuestions = {
  /** The page that composes dragon souls; without one its tab is locked. @awaits dragon souls */
  dragonSoulPage: (): PageClass | null => null,
};

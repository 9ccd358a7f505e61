import type { CellSource } from '#engine/list/List';

/** The width of a row. Its height is up to the row. */
export const REPORT_ROW_WIDTH = 604;

/**
 * The row class for each tab of reports, by `MailPanelTabType`. The features set them in their `register.ts`. The rows
 * extend `FightLogItemBaseView`.
 */
export const reportRows: Partial<Record<number, CellSource>> = {};

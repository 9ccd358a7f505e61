import type { CellSource } from '#engine/list/List';

/** The width of a row. Each row sets its own height. */
export const REPORT_ROW_WIDTH = 604;

/**
 * The row class for each tab of reports, by `MailPanelTabType`. The features set them in their `register.ts`. The rows
 * extend `FightLogItemBaseView`.
 */
export const reportRows: Partial<Record<number, CellSource>> = {};

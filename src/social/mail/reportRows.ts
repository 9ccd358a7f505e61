import type { CellSource } from '#engine/list/List';

/** The room that a row has across. Its height is its own. */
export const REPORT_ROW_WIDTH = 604;

/**
 * The rows of each tab of reports, by `MailPanelTabType`, which a feature puts here from its `register.ts`.
 * They extend `FightLogItemBaseView`.
 */
export const reportRows: Partial<Record<number, CellSource>> = {};

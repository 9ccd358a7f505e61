/*
 * Takes in three kinds of report from the client through one shared answer, which files each under
 * its kind in the world's list.
 */
import type { Settings } from '../../tools/settings';
import type { Report, World } from '../World';
import type { Service } from './services';

const KEPT = 1000;

/** The client's reports: kept for tests, and what went wrong on the page is shown here too. */
export function reportServices({ services }: Settings, { reports }: World): Service[] {
  // The list is taken from the world once, at set-up, and changed in place.
  const report = (kind: Report['kind'], address: string, key: string): Service => ({
    address,
    key,
    answer(query) {
      const data = query.get('data') ?? '';
      if (kind === 'error') console.error(`the client reports: ${data}`);
      reports.push({ kind, data });
      // The 1001st report pushes out the oldest, whatever its kind.
      if (reports.length > KEPT) reports.shift();
      return 'ok';
    },
  });
  return [
    report('step', services.reportUrl, services.report_sing_key),
    report('loading', services.reportLoadingTimeUrl, services.report_loading_time_sing_key),
    report('error', services.reportBugLogUrl, services.report_bug_key),
  ];
}

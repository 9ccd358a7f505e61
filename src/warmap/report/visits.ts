/*
 * Lists the visits of a tour through the mail's report rows and the panels behind them. Each visit
 * picks a mail tab and waits before it does anything else, so a row is tapped only after the wait.
 * The share view needs one step more, from inside the opened details.
 */
import type { Visit } from '#test/tour/Visit';

const gm = ['add reports'];
const tab = (name: string) => `gBtnMail > ${name}`;
// The tour taps the rows on their title bands, where there are no links.
const [FIRST_ROW, SECOND_ROW] = ['320,210', '320,350'];

export default [
  { name: 'rows of monsters', gm, steps: [tab('讨伐'), { wait: 400 }] },
  { name: 'rows of fights', gm, steps: [tab('战斗'), { wait: 400 }] },
  { name: 'FightMonsterDetailView', gm, steps: [tab('讨伐'), { wait: 400 }, FIRST_ROW] },
  { name: 'MapFieldBossReportPanel', gm, steps: [tab('讨伐'), { wait: 400 }, SECOND_ROW] },
  { name: 'FightCollectDetailView', gm, steps: [tab('采集'), { wait: 400 }, FIRST_ROW] },
  { name: 'MapFightDetailsPanel', gm, steps: [tab('战斗'), { wait: 400 }, FIRST_ROW] },
  { name: 'FightCountryDetailsPanel', gm, steps: [tab('战斗'), { wait: 400 }, SECOND_ROW] },
  { name: 'BattleLogShareView', gm, steps: [tab('战斗'), { wait: 400 }, FIRST_ROW, 'gGroupShare'] },
] satisfies Visit[];

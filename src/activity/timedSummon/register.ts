/*
 * Connects the timed summon to the rest of the client when it is imported: it registers the
 * controller, the windows, the rate table and the activity page. Other code opens the windows by
 * name through PopPanelManager, so a name has to be the same in the Windows interface, in its
 * registration and in those calls.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerTable } from '#core/config/tables';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityManager } from '../operate/OperateActivityManager';
import { registerOperatePage } from '../operate/operatePages';
import { LimitedTimeHeroPoolPanel } from './LimitedTimeHeroPoolPanel';
import { LimitedTimeSummonChangeHeroPanel } from './LimitedTimeSummonChangeHeroPanel';
import { LimitedTimeSummonController } from './LimitedTimeSummonController';
import { LimitedTimeSummonManager } from './LimitedTimeSummonManager';
import { LimitedTimeSummonPanel } from './LimitedTimeSummonPanel';
import { LimitedTimeSummonResultPanel } from './LimitedTimeSummonResultPanel';
import { LimitedTimeSummonRewardPanel } from './LimitedTimeSummonRewardPanel';
import type { SummonRateRow } from './records';

declare module '#ui/window/windows' {
  // Merged into the existing interface, so that a window's name leads to its class in type checks.
  // It has no effect at run time, which is why each window is also registered below.
  interface Windows {
    'limitedtimesummon.LimitedTimeHeroPoolPanel': LimitedTimeHeroPoolPanel;
    'limitedtimesummon.LimitedTimeSummonChangeHeroPanel': LimitedTimeSummonChangeHeroPanel;
    'limitedtimesummon.LimitedTimeSummonResultPanel': LimitedTimeSummonResultPanel;
    'limitedtimesummon.LimitedTimeSummonRewardPanel': LimitedTimeSummonRewardPanel;
  }
}

const { LIMIT_TIME_SUMMON } = OPERATE_ACTIVITY_TYPE;
const manager = () => LimitedTimeSummonManager.getInstance();

registerController(LimitedTimeSummonController);
registerWindow('limitedtimesummon.LimitedTimeHeroPoolPanel', LimitedTimeHeroPoolPanel);
registerWindow('limitedtimesummon.LimitedTimeSummonChangeHeroPanel', LimitedTimeSummonChangeHeroPanel);
registerWindow('limitedtimesummon.LimitedTimeSummonResultPanel', LimitedTimeSummonResultPanel);
registerWindow('limitedtimesummon.LimitedTimeSummonRewardPanel', LimitedTimeSummonRewardPanel);
// parseRates empties its list before it fills it, so loading the table again replaces the rates
// and does not double them.
registerTable('limitedTimeSummonRate', (rows: Record<string, SummonRateRow>) => manager().parseRates(rows));
registerOperatePage(LIMIT_TIME_SUMMON, LimitedTimeSummonPanel, {
  // The page has a dot while a stage's reward can be claimed or a summon is free. The manager
  // sends the event named below when new counters arrive or a claim is answered, the moments at
  // which the dot may change.
  hasDot: () => manager().isShowStageBubble() || manager().isFreeSummon(),
  on: EventName.LIMITED_TIME_SUMMON_UPDATE_BUBBLE,
});
// Worked out at each call, so the answer changes when the event starts or ends.
tipQuestions.canSummon = () => OperateActivityManager.getInstance().isCanShowActivityByType(LIMIT_TIME_SUMMON);

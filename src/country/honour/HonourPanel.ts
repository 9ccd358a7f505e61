/*
 * Shows the player's progress in one kind of honour per tab, as a bar with a row of award boxes
 * above the ranking pages. The boxes are made once in `configUI` and serve all tabs, so
 * `showSteps` fills them again after a change of tab or of an award's state. A tap on a box opens
 * the award window, and the event that this window sends after a claim makes the box burst.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { RulesPanel } from '#ui/intro/RulesPanel';
import { ProgressBox } from '#ui/reward/ProgressBox';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { CountryManager } from '../nation/CountryManager';
import type { HonourReachGloryAwardCfgVo } from '../nation/configs';
import { CountryAwardState } from '../nation/constants';
import { HONOUR_TYPES, HonourTabView } from './HonourTabView';

const TITLE = 7604005;
/**
 * Has the same order as `HONOUR_TYPES`, since `gCurIndex` is the index into both.
 */
const TAB_TEXTS = [65764, 65765, 65766];
const TEXT_OWN_COUNT = 7604065;
const TEXT_RULES = 7604067;
const STEPS = 5;
const BOX_PITCH = 122;
const TABS_Y = 342;
const PAGES_Y = 424;

/** The filled part of the bar, from 0 at the first step to 1 at the last one. All steps have the same distance. */
export function fillOf(count: number, needs: readonly number[]): number {
  // Because of `slice(1)`, `needs[i]` is the step before `need`. The needs have to rise from step
  // to step, as their distance is the divisor. For needs of 10, 20 and 40 and a count of 25, the
  // parts are 1 and 0.25.
  const spans = needs.slice(1).map((need, i) => Math.min(1, Math.max(0, (count - needs[i]) / (need - needs[i]))));
  // Each span gets an equal share of the bar, so parts of 1 and 0.25 make 0.5 + 0.125 = 0.625.
  // With fewer than two steps there are no spans, and the result is 0.
  return spans.reduce((sum, part) => sum + part / spans.length, 0);
}

/** The window with the player's services to his nation. Each kind has a tab with its boxes and its ranking. */
export class HonourPanel extends PopTabPanel {
  gImgBg: Image;
  gTxtOwn: Label;
  gBarSteps: ProgressBar;
  gBoxPlace: Group;
  gBtnDesc: SimpleButton;
  private gBoxes: ProgressBox[];

  constructor() {
    super('skins.honourPanel', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  private get steps(): HonourReachGloryAwardCfgVo[] {
    return CountryManager.getInstance().getHonourReachGloryArardCfgByType(HONOUR_TYPES[this.gCurIndex]);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getHonourBg());
    this.onTap(this.gBtnDesc, () => RulesPanel.getInstance().show(LanguageUtil.getLanguage(TEXT_RULES)));
    this.gBoxes = Array.from({ length: STEPS }, (_, i) => {
      const box = this.gBoxPlace.addChild(new ProgressBox());
      box.x = i * BOX_PITCH;
      // The step is looked up at the tap and not when the box is made, so it belongs to the tab
      // that is open then.
      this.onTap(box, () => PopPanelManager.creatPanel('country.HonourAwardBox', true)?.setData(this.steps[i]));
      return box;
    });
  }

  protected override initClasss(): void {
    // One class serves all pages. Each page finds its kind of honour through its tab index.
    this.gClass = HONOUR_TYPES.map(() => HonourTabView);
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
    this.setTabBtnPos(2, TABS_Y);
    this.setTabGroupOffset(0, PAGES_Y);
  }

  override setIndex(...tab: Parameters<PopTabPanel['setIndex']>): void {
    super.setIndex(...tab);
    // `showSteps` reads `gCurIndex`, so it runs after the base class has handled the switch.
    this.showSteps();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.UPDATA_HONOUR_STEP_AWARD, this.showSteps);
    // If the claimed step isn't on the open tab, `findIndex` gives -1, there is no such box, and
    // nothing bursts.
    this.listen(EventName.GET_COUNTRY_RANK_RAWARD, ({ data }) =>
      this.gBoxes[this.steps.findIndex(({ id }) => id === data)]?.burst(),
    );
  }

  private showSteps(): void {
    const { steps, gCurIndex } = this;
    const country = CountryManager.getInstance();
    const count = country.honour.getHonorCountByType(HONOUR_TYPES[gCurIndex]);
    // Takes a state and returns a test for steps, which serves both for a single step and for
    // `some`.
    const isIn = (state: number) => (step: HonourReachGloryAwardCfgVo) =>
      country.getHonorAwardStatesById(step.id) === state;
    this.gTxtOwn.htmlText = LanguageUtil.getLanguage(
      TEXT_OWN_COUNT,
      LanguageUtil.getLanguage(TAB_TEXTS[gCurIndex]),
      count,
    );
    // The bar counts in percent, so a fill of 0.625 becomes 62.5.
    this.gBarSteps.value =
      100 *
      fillOf(
        count,
        steps.map(({ need }) => need),
      );
    for (const [i, step] of steps.entries())
      this.gBoxes[i]?.show(step.need, count, isIn(CountryAwardState.CLAIMED)(step));
    // Goes through all tabs and not just the open one, so a claimable award on another tab is
    // marked too.
    for (const [tab, type] of HONOUR_TYPES.entries()) {
      this.markTab(tab, country.getHonourReachGloryArardCfgByType(type).some(isIn(CountryAwardState.CLAIMABLE)));
    }
  }
}

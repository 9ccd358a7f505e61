import { EventName } from '#core/bus/EventName';
import { EmbattleId } from '#core/const/EmbattleId';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { mayUse } from '#guide/functionOpen/mayUse';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { FightVo } from '../data/FightVo';
import { ResultPanel } from './show/ResultPanel';
import { failTitleOf } from './show/titles';
import type { FightVersus } from './statistics/FightVersus';

const WAY_LABEL_Y = 108;

/** The defeat of every mode, with the ways to do better next time. */
export class FightResultFailView extends ResultPanel {
  gVersus: FightVersus;
  gGroupWays: Group;
  gGroupReplay: Group;
  gBtnHeroes: SimpleButton;
  gBtnTeam: SimpleButton;
  gBtnRecruit: SimpleButton;

  constructor() {
    super('skins.fightResultFailView', UrlManager.getFightResultBg3());
    this.offer(this.gBtnHeroes, SystemIconID.MAIN_HERO, () => this.appDispatcher(EventName.SHOW_HERO_ENTER_PANEL));
    this.offer(this.gBtnTeam, SystemIconID.MAIN_HERO, () =>
      this.appDispatcher(EventName.OPEN_HERO_BATTLE_PANEL, { embattleId: EmbattleId.NORMAL_ONE }),
    );
    this.offer(this.gBtnRecruit, SystemIconID.HERO_PARTY, () => HandlerUtil.doHandler(HandlerType.OPEN_HERO_PARTY));
  }

  show(fight: FightVo): void {
    this.gVersus.show(this.statisticsRequest(fight));
    // The loser of a replay may be anybody.
    this.gGroupWays.visible = !fight.isFightReplay;
    this.gGroupReplay.visible = fight.isFightReplay;
    this.present(fight, { isWin: false, source: failTitleOf(fight) });
  }

  protected showContent(): void {
    this.countdown.start();
    this.showButtons();
  }

  private offer(button: SimpleButton, systemId: number, go: () => void): void {
    button.setLabelY(WAY_LABEL_Y);
    this.onTap(button, () => {
      if (!mayUse(systemId)) return;
      this.close();
      go();
    });
  }
}

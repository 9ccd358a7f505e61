/*
 * Shows what the heroes and the player gained from a world goal boss fight. The result lies in
 * `WorldGoalManager` and may come before or after the window has unrolled, so `showContent` draws
 * what is stored and the update event draws again if the result comes later. Watching the fight
 * again keeps the stored result, while confirming ends that cycle.
 */
import { EventName } from '#core/bus/EventName';
import { UrlManager } from '#core/url/UrlManager';
import { Int16 } from '#core/wire/Int16';
import type { FightStatisticsRequest } from '#fight/data/events';
import { FightManager } from '#fight/data/FightManager';
import type { FightVo } from '#fight/data/FightVo';
import { HeroFightExpRewardMsgVo } from '#fight/data/messages';
import type { ResultHeroes } from '#fight/result/city/ResultHeroes';
import type { AwardRow } from '#fight/result/show/AwardRow';
import { ResultPanel } from '#fight/result/show/ResultPanel';
import { HeroManager } from '#hero/own/HeroManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { WorldGoalManager } from './WorldGoalManager';

const TITLE = 'fight_result_json.fightResult_win_png';
const NO_BEST_HERO = 0;

/**
 * The end of a fight against the world goal's boss. Every fight is rewarded, won or lost. The window opens before the
 * server has sent the result.
 */
export class FightWorldGoalResultWinView extends ResultPanel {
  gHeroes: ResultHeroes;
  gAwards: AwardRow;
  gBtnBack: SimpleButton;
  private readonly goals = WorldGoalManager.getInstance();
  private isUnrolled = false;

  constructor() {
    super('skins.fightWorldGoalResult', UrlManager.getFightResultBg());
    this.onTap(this.gBtnBack, this.watchAgain);
  }

  showPanel(fight: FightVo): void {
    this.present(fight, { isWin: true, source: TITLE, shinesEarly: true });
  }

  override active(): void {
    super.active();
    // A result that comes before the window has unrolled isn't drawn here. It waits in the manager
    // until `showContent` draws it.
    this.listen(this.goals, EventName.WORLDGOAL_RESULT_UPDATE, () => this.isUnrolled && this.showResult());
  }

  protected override clear(): void {
    super.clear();
    // Without this reset, a result that comes during the next opening would be drawn before its
    // `showContent`.
    this.isUnrolled = false;
    this.gHeroes.clear();
    this.gAwards.clear();
    this.gBtnBack.visible = false;
  }

  protected showContent(): void {
    this.isUnrolled = true;
    this.countdown.start();
    this.showResult();
  }

  protected override confirm(): void {
    // Clears the mark left by `watchAgain`, which would keep the controller from asking for a
    // result.
    this.goals.isBossFightShowBack = false;
    super.confirm();
  }

  /** Gives the boss his own head, since the fight's record has only his hero's id. */
  protected override statisticsRequest(fight: FightVo): FightStatisticsRequest {
    const request = super.statisticsRequest(fight);
    const boss = HeroManager.getInstance().getHeroConfigData(fight.defHeadIcon);
    if (boss && request.defHeadVo) request.defHeadVo.headId = boss.headpic;
    return request;
  }

  private showResult(): void {
    // Each hero is copied into a new message with its `tid` wrapped in an `Int16`, so the
    // manager's list stays unchanged.
    const heroes = this.goals.worldGoalResultHeroList.map((hero) =>
      Object.assign(new HeroFightExpRewardMsgVo(), hero, { tid: new Int16(hero.tid) }),
    );
    this.gHeroes.show(heroes, NO_BEST_HERO);
    // The buttons wait for the award row's callback, so they don't appear along with the heroes.
    this.gAwards.show(this.goals.worldGoalResultItemList, () => {
      this.showButtons();
      this.gBtnBack.visible = true;
    });
  }

  private watchAgain(): void {
    // Set before the replay starts, so that the window shown after it reuses the stored result
    // instead of requesting it again.
    this.goals.isBossFightShowBack = true;
    FightManager.getInstance().enterFightReplay();
  }
}

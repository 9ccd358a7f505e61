/*
 * Fits the shared battle windows to the road's stages, before a fight and after a win.
 * detailsOfStage turns a stage into the data that the challenge window expects, with the manager's
 * functions behind its buttons. The panel builds this data anew whenever enemies arrive for its
 * stage. The result window adds the conditions and the stars of the battle just won.
 */
import { EventName } from '#core/bus/EventName';
import { EmbattleId } from '#core/const/EmbattleId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { FightVo } from '#fight/data/FightVo';
import { ComFightSuccessView } from '#fight/result/ComFightSuccessView';
import { BattleBossDetailsView } from '#hero/team/challenge/BattleBossDetailsView';
import type { BattleBossDetailsVo } from '#hero/team/challenge/BattleBossDetailsVo';
import { BattleBossDetailsViewItem } from '#hero/team/place/BattleBossDetailsViewItem';
import type { Label } from '#ui/text/Label';
import { detailsOf } from '../stage/stages';
import { lightStars } from './GodHeroRoadInfoItem';
import { GodHeroRoadManager, type RoadSuccessVo } from './GodHeroRoadManager';
import type { GodHeroRoadInfoVo } from './records';

const TEXT_TITLE = 7621002;
const TEXT_FIRST_AWARD = 7104022;
const TEXT_FIRST_AWARD_TAKEN = 994811;

const manager = () => GodHeroRoadManager.getInstance();

/**
 * Reads stars and enemies at the moment of the call, so the result is a snapshot and has to be
 * built again after either changes.
 */
export function detailsOfStage(stage: GodHeroRoadInfoVo): BattleBossDetailsVo {
  const isFirst = !manager().starsOf(stage.id).length;
  return detailsOf(EmbattleId.GOD_HERO_ROAD, manager().enemiesOf(stage), {
    title: LanguageUtil.getLanguage(TEXT_TITLE, stage.name),
    bossId: stage.id,
    // Further wins bring only stars.
    rewards: isFirst ? stage.firstAward : [],
    hasFirstAward: isFirst,
    showRecord: true,
    recordLblStr: manager().conditionsOf(stage).slice(1).join('　'),
    // Passes on whether a request really went out, so the window can tell a started fight from a
    // refused one.
    attBtnFun: () => manager().attackFun(stage),
    embattleBtnFun: () => manager().embattleFun(stage),
  });
}

class GodHeroRoadBossDetailsItemView extends BattleBossDetailsViewItem {}

/** The window of a stage. It opens at once, and shows the enemies when the server has sent them. */
export class GodHeroRoadBattlePanel extends BattleBossDetailsView {
  private gStage?: GodHeroRoadInfoVo;

  protected override configUI(): void {
    super.configUI();
    this.gLineUp.Cell = GodHeroRoadBossDetailsItemView;
  }

  showStage(stage: GodHeroRoadInfoVo): void {
    // Remembered for the listener in `active`, which redraws only for this stage.
    this.gStage = stage;
    this.gBtnRecord.visible = false;
    const details = detailsOfStage(stage);
    this.open(details);
    // Without this, the box would be empty after the first win.
    this.gTxtFirst.visible = true;
    this.gTxtFirst.textId = details.hasFirstAward ? TEXT_FIRST_AWARD : TEXT_FIRST_AWARD_TAKEN;
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_GOD_HERO_ROAD_BATTLE_DATA, ({ data }) => {
      // An answer for a stage viewed earlier may arrive late and must not replace this one.
      // Comparing rows relies on getInfoFromId giving the same object each time. The redraw sends
      // no request, so it can't set off another answer.
      if (data && data === this.gStage) this.showStage(data);
    });
  }
}

export class FightGodHeroRoadResultView extends ComFightSuccessView {
  gGroupStars: Group;
  gGroupConditions: Group;

  constructor() {
    super('skins.comFightSuccessView2');
  }

  override showPanel(fight: FightVo | null, success: RoadSuccessVo | null, isReplay = false): void {
    // Without a result or a known stage, the lines are emptied and the texts of the skin don't
    // remain.
    const conditions = success?.vo ? manager().conditionsOf(success.vo) : [];
    for (const [at, line] of this.gGroupConditions.children.entries()) (line as Label).text = conditions[at] ?? '';
    // These are the stars of this battle alone, not all that the player has ever won in the stage.
    lightStars(this.gGroupStars, (star) => !!success?.passInfo.includes(star));
    super.showPanel(fight, success, isReplay);
  }
}

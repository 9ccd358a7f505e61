/*
 * Runs the team window for any challenge mode by asking the `TeamMode` of the current team for
 * whatever differs: candidates, enemies, conditions, the attack and the view of the enemy. The
 * stage passed to `showPanel` is kept and handed back to those functions unread, except that a
 * stage shaped like boss details can also reopen the boss window. Tapping a place asks for the
 * hero picker by an event, and the chosen hero comes back by another event while this window is
 * active.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { GuidePlace } from '#guide/tutorial/tutorial';
import { pointAt } from '#guide/tutorial/tutorial';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { PLACES } from '../../own/HeroBattleInfoVo';
import { HeroManager } from '../../own/HeroManager';
import type { HeroVo } from '../../own/HeroVo';
import { EmbattleBasePanelNew } from '../EmbattleBasePanelNew';
import { EmbattleItemBaseViewNew } from '../place/EmbattleItemBaseViewNew';
import { LANES, laneOf } from '../place/field';
import { campOfTeam, type TeamConditions, type TeamMode, teamModeOf } from '../teamModes';
import type { BattleBossDetailsVo } from './BattleBossDetailsVo';

const TEXT_NOBODY = 1000060;
const TEXT_CONDITIONS_UNMET = 994608;
const CONDITION_COLORS = { met: ColorUtil.GREEN_STR, unmet: ColorUtil.RED_STR };

const guidedModes = (step: number): GuidePlace[] => [
  ['THOUSAND_FLOORS_TOWER', step],
  ['DAILY_COPY', step],
];

/**
 * Stages arrive as plain objects of any mode, so the check goes by two fields that boss details
 * have.
 */
const isBossDetails = (stage: object): stage is BattleBossDetailsVo => 'heroList' in stage && 'attBtnFun' in stage;

class ComEmbattleItem extends EmbattleItemBaseViewNew {}

/** The team window of the challenge modes. Each mode describes its differences in a `TeamMode`. */
export class ComEmbattlePanel extends EmbattleBasePanelNew {
  /** The stage, as the mode has passed it. */
  private gParam: object;

  constructor() {
    super(ComEmbattleItem);
  }

  protected override configUI(): void {
    super.configUI();
    this.gTopGroup1.visible = true;
    this.gMiddleGroup1.visible = true;
    this.gBtnBattle.visible = true;
    this.onTap(this.gBtnBattle, this.fight);
    this.onTap(this.gBtnEnemyEmbattle, this.showEnemy);
  }

  override showPanel(embattleId: number, stage: object = {}): void {
    // Stored before the base class runs, so that an override called from there already reads the
    // new stage.
    this.gParam = stage;
    super.showPanel(embattleId);
    this.gBtnEnemyEmbattle.visible = !!this.mode?.showEnemy || isBossDetails(stage);
  }

  override active(): void {
    super.active();
    this.listen(EventName.COM_HERO_SELECT_ITEM, this.onHeroItemSelectHandler);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.addGuide();
  }

  protected override get showsHeroType(): boolean {
    return !!this.mode?.conditions;
  }

  protected override get nobodyText(): number {
    return TEXT_NOBODY;
  }

  protected override getEmbattleAllHeroList(): readonly (HeroVo | null)[] {
    const id = this.gEmbattleId;
    const chosen = this.mode?.candidates?.(this.gParam);
    // Only a missing list falls back to the general one. An empty list from the mode stays empty.
    return chosen ?? HeroManager.getInstance().getEmbattleAllHeroList(id, PLACES.length, false, campOfTeam(id));
  }

  protected override touchItem({ place }: ComEmbattleItem): void {
    // The picker's answer carries only the hero, so the place is remembered here as an index from
    // 0: place 3 is kept as 2.
    this.gOpenIndex = place - 1;
    this.appDispatcher(EventName.OPEN_COM_SELECT_HERO, { heroId: 0, embattleId: this.gEmbattleId });
  }

  protected override getEnemyArmyType(place: number): number {
    // Skips the first `LANES` entries of the enemy's list, so lane 1 reads the entry at index
    // `LANES`. With no enemy there, the arm type is 0.
    const enemy = this.mode?.enemies?.(this.gParam)[LANES + laneOf(place) - 1];
    return HeroManager.getInstance().getHeroConfigData(enemy?.heroId ?? 0)?.armType ?? 0;
  }

  protected override updateSums(): void {
    super.updateSums();
    const { conditions } = this;
    this.gLabLimit.visible = !!conditions;
    this.gImgLimit.visible = !!conditions;
    if (!conditions) return;
    this.gLabLimit.htmlText = HtmlUtil.color(conditions.text, CONDITION_COLORS[conditions.met ? 'met' : 'unmet']);
  }

  private get mode(): TeamMode | undefined {
    return teamModeOf(this.gEmbattleId);
  }

  private get conditions(): TeamConditions | null {
    return this.mode?.conditions?.(this.gParam, this.standing) ?? null;
  }

  private fight(): void {
    if (!this.sendIfCanFight()) return;
    const { conditions } = this;
    // Unmet conditions stop the fight only if they are required. Otherwise they just colour the
    // text red, and the attack goes on. The window stays open unless `attackFun` reports success.
    if (conditions?.required && !conditions.met) Message.say(TEXT_CONDITIONS_UNMET);
    else if (this.mode?.attackFun(this.gParam)) this.close();
  }

  private showEnemy(): void {
    const { mode, gParam } = this;
    this.close();
    // The mode's own view of the enemy takes precedence over the boss window.
    if (mode?.showEnemy) mode.showEnemy(gParam);
    else if (isBossDetails(gParam)) this.appDispatcher(EventName.OPEN_COM_BATTLE_BOSS_DETAIL, gParam);
  }

  private addGuide(): void {
    // Steps 6 and 7 continue the guide after step 5, which the boss window puts on its team
    // button.
    pointAt(this.gBtnOneKey, guidedModes(6), () => this.onOneKeyTouchHandler());
    pointAt(this.gBtnBattle, guidedModes(7), () => this.fight());
  }
}

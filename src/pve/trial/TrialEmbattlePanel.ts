/*
 * Lets the player set up the team for the trial, either to fight the current floor or to sweep;
 * `gMode` tells the two apart. The heroes are the copies from `HeroTrialManager`, which carry the
 * troops they have left, and each place shows these in a bar. The battle button sends its request
 * through the controller's events once `sendIfCanFight` agrees. The enemy can be viewed from here
 * while the floor opened last is also the current one.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import type { Image } from '#core/picture/Image';
import { PLACES } from '#hero/own/HeroBattleInfoVo';
import { HeroManager } from '#hero/own/HeroManager';
import type { HeroVo } from '#hero/own/HeroVo';
import type { PetQueuePosVo } from '#hero/pet/PetQueuePosVo';
import { EmbattleBasePanelNew } from '#hero/team/EmbattleBasePanelNew';
import { EmbattleItemBaseViewNew } from '#hero/team/place/EmbattleItemBaseViewNew';
import { laneOf } from '#hero/team/place/field';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { TrialMode } from './constants';
import { HeroTrialManager } from './HeroTrialManager';

const TEXT_FIGHT = 44025;
const TEXT_SWEEP = 64117;
const TEXT_NOBODY = 1000060;

const manager = () => HeroTrialManager.getInstance();

/** A place in the team, with a bar of the troops that its hero has left. */
class TrialHeroItemView extends EmbattleItemBaseViewNew {
  gProgressBar: Image;
  gProgressBg: Image;
  private gHpProgress: UIProgressBar;

  constructor() {
    super('skins.trialHeroItemView');
  }

  protected override configUI(): void {
    super.configUI();
    this.gHpProgress = UIManager.createProgressBar(this.gProgressBar, this.gProgressBg, 2, 0, 2, 2, 18);
    this.updateTroops();
  }

  override updateView(): void {
    super.updateView();
    this.updateTroops();
  }

  override active(): void {
    super.active();
    // The manager updates its copy in place, so the place gets no new `heroVo` and has to redraw
    // the bar itself. The ids are compared because the event carries the hero of `HeroManager`,
    // while `heroVo` is the trial's copy.
    this.listen(HeroManager.getInstance(), EventName.HERO_MSG_VO_UPDATE, ({ data }: LumEvent<HeroVo>) => {
      if (data.heroId === this.heroVo?.heroId) this.updateTroops();
    });
  }

  private updateTroops(): void {
    const { heroVo } = this;
    this.gHpProgress.visible = !!heroVo;
    if (heroVo) this.gHpProgress.setValue(heroVo.leftBingli, heroVo.totalHp);
  }
}

export class TrialEmbattlePanel extends EmbattleBasePanelNew {
  private gMode: number;

  constructor() {
    super(TrialHeroItemView);
  }

  protected override configUI(): void {
    super.configUI();
    this.gTopGroup1.visible = true;
    this.gMiddleGroup1.visible = true;
    this.onTap(this.gBtnBattle, this.onBtnBattleClickedHandler);
    this.onTap(this.gBtnEnemyEmbattle, this.showEnemy);
  }

  override showPanel(embattleId: number, mode: number = TrialMode.FIGHT): void {
    this.gMode = mode;
    this.gBtnBattle.textId = mode === TrialMode.SWEEP ? TEXT_SWEEP : TEXT_FIGHT;
    this.gBtnEnemyEmbattle.visible = !!this.floor;
    // After the last floor, there is nobody to fight until the trial is reset.
    const { curFloorId = 0, maxFloorId = 0 } = manager().trialVo ?? {};
    // With 50 floors, a current floor of 51 hides the button for a fight, but a sweep keeps it.
    this.gBtnBattle.visible = mode === TrialMode.SWEEP || curFloorId <= maxFloorId;
    super.showPanel(embattleId);
    // Stores the team without its fallen heroes, since the window for choosing a hero reads the stored team.
    this.updatePlaceSendCMD(false);
  }

  protected override get nobodyText(): number {
    return TEXT_NOBODY;
  }

  /**
   * Returns null for a fallen hero and for one without a copy. The last step of `showPanel`
   * depends on this to leave the fallen out of the stored team.
   */
  protected override heroOf(heroId: number): HeroVo | null {
    const copy = manager().getTrialHeroVo(heroId);
    return copy?.isFallen ? null : copy;
  }

  protected override getEmbattleAllHeroList(): readonly (HeroVo | null)[] {
    // With `clearIfSame` as false, the best heroes come back even if all of them stand in the team
    // already; true would give an empty list.
    return manager().getEmbattleAllHeroList(this.gEmbattleId, PLACES.length, false);
  }

  protected override touchItem({ place }: EmbattleItemBaseViewNew): void {
    // Places count from 1 and `gOpenIndex` from 0, so place 3 gives 2.
    this.gOpenIndex = place - 1;
    this.appDispatcher(EventName.OPEN_TRIAL_SELECT_HERO_PANEL, { heroId: 0, embattleId: this.gEmbattleId });
  }

  protected override getEnemyArmyType(place: number): number {
    // Lanes count from 1 and the list from 0, so lane 2 reads `heroList[1]`. The result is 0 if
    // `floor` is null or nobody stands there.
    return this.floor?.heroList[laneOf(place) - 1]?.heroConfigVo?.armType ?? 0;
  }

  protected override updatePetQueueSelHandler(event: LumEvent<PetQueuePosVo[] | null>): void {
    super.updatePetQueueSelHandler(event);
    this.sendTeam();
  }

  /** The floor that the player has opened, if it is the one that comes next. */
  private get floor() {
    const { checkFloorVo, trialVo } = manager();
    // Once the player has beaten floor 20 and the current one is 21, the stored view of 20 no
    // longer matches and the result is null. That also hides the button for viewing the enemy at
    // the next `showPanel`.
    return checkFloorVo?.floorId === trialVo?.curFloorId ? checkFloorVo : null;
  }

  private onBtnBattleClickedHandler(): void {
    const { trialVo } = manager();
    if (!trialVo || !this.sendIfCanFight()) return;
    this.closeIfSent(() => {
      // A fight names the current floor, not the one opened last; a sweep sends no floor.
      if (this.gMode === TrialMode.SWEEP) this.appDispatcher(EventName.REQUEST_TRIAL_SWEEP);
      else this.appDispatcher(EventName.TRIAL_ENTER_FIGHT, trialVo.curFloorId);
    });
  }

  private showEnemy(): void {
    // Read once before closing, so the check and the event use the same floor. The event requests
    // the floor's view again instead of showing the stored one.
    const { floor } = this;
    if (!floor) return;
    this.close();
    this.appDispatcher(EventName.SHOW_TRIAL_FLOOR_VIEW, floor.floorId);
  }
}

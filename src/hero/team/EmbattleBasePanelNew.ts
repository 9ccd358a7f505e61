import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { ArrayUtls } from '#core/util/ArrayUtls';
import type { Point } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { GodWeaponSelectIcon } from '../godWeapon/GodWeaponSelectIcon';
import { type HeroBattleInfoVo, PLACES } from '../own/HeroBattleInfoVo';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';
import { PetManager } from '../pet/PetManager';
import type { PetQueuePosVo } from '../pet/PetQueuePosVo';
import { PetFightQueueBtn } from '../pet/queue/PetFightQueueBtn';
import { EmbattleGroundItemView } from './place/EmbattleGroundItemView';
import { EmbattleItemBaseViewNew } from './place/EmbattleItemBaseViewNew';
import { OWN_HOMES } from './place/field';
import { PlaceDrag } from './place/PlaceDrag';
import { EmbattleType, type TeamExtra } from './questions';
import type { TeamSkillBar } from './TeamSkillBar';

const TEXT_FILL = 45001;
const TEXT_EMPTY = 1000061;
const TEXT_NOBODY = 32630;
const TEXT_LOCKED = 68282;
const TEXT_CANNOT_FIGHT = 44029;
const TITLE = 62;
const MOVE_TIME = 200;
const CLOSES_TOWARDS: Point = { x: 536, y: 280 };

type PlaceView = EmbattleItemBaseViewNew;
/** The parts of a team that its window changes. */
export type EditedTeam = Pick<HeroBattleInfoVo, 'heroList' | 'godWeaponId' | 'petList'>;

/**
 * The window in which the player arranges a team. All modes use it. While it is open, its place views say which hero
 * stands where. Each change is written into the team's record, and the team is sent when the window closes. A mode
 * overrides what it does differently: `team`, `heroOf` and `sendTeam` if its teams are kept elsewhere;
 * `getEmbattleAllHeroList` and `touchItem` to limit the heroes; `getEnemyArmyType` for the arrows; `updateSums` to show
 * more about the team.
 */
export class EmbattleBasePanelNew extends PopPanel {
  gBgImage: Image;
  gItemGroup: Group;
  gGroundGroup: Group;
  gExtraGroup: Group;
  gFightTxt: ImageFront;
  gSkillBar: TeamSkillBar;
  gBtnArmyRelation: SimpleButton;
  gBtnOneKey: SimpleButton;
  gBtnOneKey2: SimpleButton;
  // Hidden here. Some modes show them.
  gBtnEnemyEmbattle: SimpleButton;
  gBtnBattle: SimpleButton;
  gBtnAddHp: SimpleButton;
  gBtnExpedition: SimpleButton;
  gLblExpeditionTips: Label;
  gTargetStrText: Label;
  gLabLimit: Label;
  gImgLimit: Image;
  gTopGroup1: Group;
  gMiddleGroup1: Group;
  gGroupTeamSelect: Group;
  gGroupTeamSelect1: Group;

  protected gEmbattleId: number;
  /** The god weapon when the team was opened. Some modes restore it if the player doesn't save. */
  protected gOldGodWeaponId: number;
  /** The views by the index of their place. When two heroes change places, their views do. */
  protected gItemList: PlaceView[];
  protected gGroundItemList: EmbattleGroundItemView[];
  /** The index of the place for which the player is choosing a hero. */
  protected gOpenIndex: number;
  protected gGodWeaponIcon?: GodWeaponSelectIcon | null;
  protected gPetFightQueueBtn?: PetFightQueueBtn | null;
  private drag: PlaceDrag<PlaceView>;

  /** `skinName` is for skins with additional parts. They must include the default skin. */
  constructor(ItemRenderer: new () => PlaceView = EmbattleItemBaseViewNew, skinName = 'skins.embattleBasePanelNew') {
    super(skinName, Frame.MAIN);
    this.setImgTitle(TITLE);
    this.createItemList(ItemRenderer);
  }

  protected override configUI(): void {
    this.gBgImage.loadByURL(UrlManager.getHeroEmbattleBg());
    // Each drop shows and hides names of places. As a layer of their own, they leave the rest of the window as it is.
    this.gItemGroup.isRenderGroup = this.gGroundGroup.isRenderGroup = true;
    this.drag = new PlaceDrag((view, dropped) => (dropped ? this.checkItemPos(view) : this.moveHome(view)));
    this.onTap(this.gBtnArmyRelation, () => this.appDispatcher(EventName.OPEN_HERO_ARMY_RELATION_TIPS));
    this.onTap(this.gBtnOneKey, this.onOneKeyTouchHandler);
    this.onTap(this.gBtnOneKey2, this.onOneKey2TouchHandler);
  }

  showPanel(embattleId: number): void {
    if (this.isPop) this.sendTeam();
    this.showGodWeaponIcon();
    this.showPetFightQueue();
    this.showTeam(embattleId);
    this.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.HERO_SELECT_ITEM, this.onHeroItemSelectHandler);
    this.listen(EventName.UPDATE_GODWEAPON_SELECT, this.updateGodWeaponSelHandler);
    this.listen(EventName.UPDATE_HERO_EMBATTLE_PET_QUEUE, this.updatePetQueueSelHandler);
    // A save or a reconnection replaces the records of teams, so the unsaved arrangement is written into the new ones.
    this.listen(HeroManager.getInstance(), EventName.HERO_BATTLE_UPDATE, () => {
      this.recordTeam();
      this.recordExtras();
    });
  }

  override deActive(): void {
    super.deActive();
    this.stopMoves();
    this.sendTeam();
    HeroManager.getInstance().updateBattleFight();
  }

  override getCloseTargetPos(): Point {
    return CLOSES_TOWARDS;
  }

  /** The record of the shown team. */
  protected get team(): EditedTeam {
    return HeroManager.getInstance().getBattleInfoVo(this.gEmbattleId);
  }

  protected heroOf(heroId: number): HeroVo | null {
    return HeroManager.getInstance().getOneHeroInfoMsg(heroId);
  }

  protected sendTeam(): void {
    const { godWeaponId, petList } = this.team;
    this.appDispatcher(EventName.HERO_BATTLE_LIST_SEND, [
      this.gEmbattleId,
      this.getBattleHeroIds(),
      godWeaponId,
      petList,
    ]);
  }

  /**
   * The heroes whom the one-key button puts into the team, by place. If the list is empty, the button empties the team.
   */
  protected getEmbattleAllHeroList(): readonly (HeroVo | null)[] {
    return HeroManager.getInstance().getEmbattleAllHeroList(this.gEmbattleId);
  }

  /** Opens the choice of a hero for an empty place. */
  protected touchItem(view: PlaceView): void {
    this.gOpenIndex = view.place - 1;
    this.appDispatcher(EventName.OPEN_SELECT_HERO_PANEL, { heroId: 0, embattleId: this.gEmbattleId });
  }

  /** The arm type of the enemy opposite a place; 0 for none. */
  protected getEnemyArmyType(_place: number): number {
    return 0;
  }

  /** Runs whenever the heroes of the team or their places have changed. */
  protected updateSums(): void {
    this.gFightTxt.setText(this.gTotalFight, 'front_signIn');
    this.updateSkillView();
    this.updateBtnEmbattleLabel();
  }

  /** Shows the skills that the heroes have by standing in one team. */
  protected updateSkillView(): void {
    this.gSkillBar.show(this.getBattleHeroIds());
  }

  protected updateBtnEmbattleLabel(): void {
    const fills = this.getEmbattleAllHeroList().some(Boolean) || !this.standing.length;
    this.gBtnOneKey.textId = fills ? TEXT_FILL : TEXT_EMPTY;
  }

  /** Whether the player may move heroes at present. */
  protected canHeroItemBeTouched(): boolean {
    return true;
  }

  /** Whether places show their heroes' kinds. Some stages have conditions for them. */
  protected get showsHeroType(): boolean {
    return false;
  }

  /** The message of the one-key button if it changes nothing. */
  protected get nobodyText(): number {
    return TEXT_NOBODY;
  }

  protected getItemX(index: number): number {
    return OWN_HOMES[index].x;
  }

  protected getItemY(index: number): number {
    return OWN_HOMES[index].y;
  }

  /** The ids of the heroes by place; 0 for an empty one. */
  protected getBattleHeroIds(): number[] {
    return this.gItemList.map(({ heroVo }) => heroVo?.heroId ?? 0);
  }

  protected get standing(): HeroVo[] {
    return this.gItemList.flatMap(({ heroVo }) => heroVo ?? []);
  }

  protected get gTotalFight(): number {
    return ArrayUtls.sum(this.standing, (hero) => HeroManager.getInstance().getShownFight(hero));
  }

  protected get gSoldierNum(): number {
    return ArrayUtls.sum(this.standing, ({ leftBingli }) => leftBingli);
  }

  protected get gTotalCityAttack(): number {
    return ArrayUtls.sum(this.standing, ({ heroId }) => HeroManager.getInstance().getHeroSoldierAttackCity(heroId));
  }

  protected get gTotalWeight(): number {
    return ArrayUtls.sum(this.standing, ({ heroId }) => HeroManager.getInstance().getHeroSoldierWeight(heroId));
  }

  protected get gPlaceNum(): number {
    return this.gItemList.filter(({ isOpen }) => isOpen).length;
  }

  /** Shows a team. The one that was shown before isn't sent. */
  protected showTeam(embattleId: number): void {
    this.gEmbattleId = embattleId;
    this.gOldGodWeaponId = this.team.godWeaponId;
    this.updateExtras();
    this.updateEmbattleItemView();
  }

  /** Draws the heroes again from the team's record. */
  protected updateEmbattleItemView(): void {
    this.stopMoves();
    const { heroList } = this.team;
    this.gItemList.forEach((view, index) => {
      view.place = index;
      view.position.set(this.getItemX(index), this.getItemY(index));
      this.put(view, view.isOpen ? this.heroOf(heroList[index]?.heroId ?? 0) : null);
    });
    this.updateSums();
  }

  protected updateArrows(): void {
    for (const view of this.gItemList) view.setEnemyArmyType(this.getEnemyArmyType(view.place));
  }

  /** Writes the team into its record, and sends it if `send` is true. */
  protected updatePlaceSendCMD(send: boolean): void {
    if (send) this.sendTeam();
    else this.recordTeam();
  }

  /**
   * Sends the team, since the server needs it before the fight. If the team is empty, it returns false, and the player
   * reads why.
   */
  protected sendIfCanFight(): boolean {
    const canFight = this.standing.length > 0;
    if (canFight) this.sendTeam();
    else Message.say(TEXT_CANNOT_FIGHT);
    return canFight;
  }

  protected onOneKeyTouchHandler(): void {
    const heroes = this.getEmbattleAllHeroList().filter((hero) => !!hero);
    if (heroes.length || this.standing.length) this.lineUp(heroes);
    else Message.say(this.nobodyText);
  }

  /** Sorts the heroes of the team, so that those with the most soldiers stand in front. */
  protected onOneKey2TouchHandler(): void {
    const { standing } = this;
    if (standing.length) this.lineUp(standing.sort((a, b) => b.totalHp - a.totalHp || a.heroId - b.heroId));
    else Message.say(TEXT_CANNOT_FIGHT);
  }

  protected onItemTouchHandler(view: PlaceView): void {
    if (!view.isOpen) Message.say(TEXT_LOCKED);
    else if (!view.heroVo) this.touchItem(view);
    else {
      this.put(view, null);
      this.updatePlaceSendCMD(false);
    }
  }

  protected onHeroItemSelectHandler({ data: hero }: LumEvent<HeroVo>): void {
    const view = this.gItemList[this.gOpenIndex];
    if (!view) return;
    this.put(view, hero);
    this.updatePlaceSendCMD(false);
  }

  /** Puts a dropped view onto the nearest open place. A view that was there takes the dropped view's old place. */
  protected checkItemPos(view: PlaceView): void {
    const from = view.place - 1;
    const away = ({ place }: PlaceView) =>
      Math.hypot(view.x - this.getItemX(place - 1), view.y - this.getItemY(place - 1));
    const open = this.gItemList.filter(({ isOpen }) => isOpen);
    const other = open.reduce((nearest, next) => (away(next) < away(nearest) ? next : nearest));
    if (other === view) {
      this.moveHome(view);
      return;
    }
    const to = other.place - 1;
    this.gItemList[to] = view;
    this.gItemList[from] = other;
    view.place = to;
    other.place = from;
    this.moveHome(other);
    this.moveHome(view);
    this.updatePlaceSendCMD(false);
  }

  /**
   * Shows the icon of the team's god weapon. Only the first call sets its position. Without the feature of god weapons
   * there is no icon.
   */
  protected showGodWeaponIcon(x = 20, y = 580, type: number = EmbattleType.HERO, ids: readonly number[] = []): void {
    this.gGodWeaponIcon ??= this.addExtra(new GodWeaponSelectIcon(), { x, y });
    if (this.gGodWeaponIcon) Object.assign(this.gGodWeaponIcon, { embattleType: type, embattleIdList: ids });
  }

  protected showPetFightQueue(x = 20, y = 430, type: number = EmbattleType.HERO, ids: readonly number[] = []): void {
    this.gPetFightQueueBtn ??= this.addExtra(new PetFightQueueBtn(), { x, y });
    if (this.gPetFightQueueBtn) Object.assign(this.gPetFightQueueBtn, { embattleType: type, embattleIdList: ids });
  }

  protected updateGodWeaponIcon(): void {
    const { gEmbattleId: embattleId, gGodWeaponIcon: icon, team } = this;
    if (icon) Object.assign(icon, { embattleId, godWeaponId: team.godWeaponId });
  }

  protected updatePetQueueIcon(): void {
    const { gEmbattleId: embattleId, gPetFightQueueBtn: button, team } = this;
    if (button) Object.assign(button, { embattleId, petQueuePosVoList: team.petList });
  }

  /** Writes the shown god weapon and pets into the team's record. Pets that the player no longer has are left out. */
  protected recordExtras(): void {
    const { gGodWeaponIcon: icon, gPetFightQueueBtn: button, team } = this;
    if (icon) team.godWeaponId = icon.godWeaponId;
    if (button) team.petList = button.petQueuePosVoList.filter(({ sid }) => PetManager.getInstance().getPetVo(sid));
    this.updatePetQueueIcon();
  }

  protected updateGodWeaponSelHandler({ data }: LumEvent<{ readonly id: number } | null>): void {
    this.team.godWeaponId = data?.id ?? 0;
    this.updateGodWeaponIcon();
  }

  protected updatePetQueueSelHandler({ data }: LumEvent<PetQueuePosVo[] | null>): void {
    this.team.petList = data ?? [];
    this.updatePetQueueIcon();
  }

  /** If the team is already the best, the one-key button would empty it, which the tutorial must avoid. */
  protected fillForGuide(): void {
    if (this.getEmbattleAllHeroList().some(Boolean)) this.onOneKeyTouchHandler();
  }

  private createItemList(ItemRenderer: new () => PlaceView): void {
    const relations: number[] = [];
    this.gGroundItemList = PLACES.map((place, index) => {
      const ground = this.gGroundGroup.addChild(new EmbattleGroundItemView(place));
      ground.position.set(this.getItemX(index), this.getItemY(index));
      return ground;
    });
    this.gItemList = PLACES.map(() => {
      const view = this.gItemGroup.addChild(new ItemRenderer());
      view.weakTypeArray = relations;
      view.addEventListener(EngineTouchEvent.TOUCH_BEGIN, (touch: EngineTouchEvent) =>
        this.drag.press(view, touch, view.isOpen && !!view.heroVo && this.canHeroItemBeTouched()),
      );
      this.onTap(view, () => this.drag.blocksTap || this.onItemTouchHandler(view));
      return view;
    });
  }

  private put(view: PlaceView, hero: HeroVo | null): void {
    view.setData(hero, this.showsHeroType);
    view.setEnemyArmyType(this.getEnemyArmyType(view.place));
    this.gGroundItemList[view.place - 1].visible = !hero;
  }

  private lineUp(heroes: readonly HeroVo[]): void {
    const waiting = [...heroes];
    for (const view of this.gItemList) this.put(view, (view.isOpen && waiting.shift()) || null);
    this.updatePlaceSendCMD(false);
  }

  private recordTeam(): void {
    const ids = this.getBattleHeroIds();
    this.team.heroList.forEach((place, index) => {
      place.heroId = ids[index];
    });
    HeroManager.getInstance().updateBattleHeroIdsDic();
    this.updateSums();
  }

  private moveHome(view: PlaceView): void {
    const index = view.place - 1;
    const ground = this.gGroundItemList[index];
    ground.visible = true;
    view.hasShadow = false;
    tween(view, { replace: true })
      .to({ x: this.getItemX(index), y: this.getItemY(index) }, MOVE_TIME)
      .call(() => {
        ground.visible = !view.heroVo;
        view.hasShadow = true;
        view.setEnemyArmyType(this.getEnemyArmyType(view.place), true);
      });
  }

  private stopMoves(): void {
    this.drag.stop();
    for (const view of this.gItemList) {
      stopTweens(view);
      view.hasShadow = true;
    }
  }

  private addExtra<Extra extends TeamExtra>(extra: Extra | null, { x, y }: Point): Extra | null {
    extra?.position.set(x, y);
    return extra && this.gExtraGroup.addChild(extra);
  }

  private updateExtras(): void {
    this.updateGodWeaponIcon();
    this.updatePetQueueIcon();
  }
}

/*
 * Runs the window in which an active god weapon is raised on one of four tracks. showPanel() takes
 * a sorted snapshot of the active weapons and picks one, setIndex() hands that weapon to the
 * chosen page, and updateView() redraws the part that the pages share. After a raise,
 * GodWeaponManager sends UPDATE_GOD_WEAPON_INFO first and GODWEAPON_UPGRADE_SUCCESS second. The
 * listeners in active() need that order: the first finds out whether the shown levels rose, the
 * second plays the effect.
 */
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import type { ModelStage } from '#ui/effect/ModelStage';
import { Message } from '#ui/message/Message';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { GodWeaponTrack } from './constants';
import { dotChanges } from './dotChanges';
import { GodWeaponController } from './GodWeaponController';
import { GodWeaponManager } from './GodWeaponManager';
import { type GodWeaponVo, LEVEL_FIELDS, strongestFirst } from './GodWeaponVo';
import {
  GodWeaponCastingTabView,
  GodWeaponLevelUpTabView,
  GodWeaponRefineTabView,
  GodWeaponSkillTabView,
} from './raisePages';
import { TEXT_NOT_ACTIVE, TEXT_UNTOUCHED } from './texts';
import { talentText } from './weaponTexts';

/**
 * In the same order as the page classes in initClasss(), so that a tab and its page share an
 * index.
 */
const TAB_TEXTS = [2106, 44007, 1000139, 1000137];
const TEXT_NO_ID = 1000140;
/** The height of the pages, which stand at the window's lower end. */
const PAGES_HEIGHT = 385;

/**
 * Keyed by the track that GODWEAPON_UPGRADE_SUCCESS carries as its data. A track without an entry
 * falls back to PLAIN_SUCCESS.
 */
const SUCCESS_WORDS: Readonly<Record<number, number | undefined>> = {
  [GodWeaponTrack.LEVEL]: 6199,
  [GodWeaponTrack.SKILL]: 6199,
  [GodWeaponTrack.REFINE]: 6198,
  [GodWeaponTrack.CASTING]: 6197,
};
const PLAIN_SUCCESS = 5023;

/** The window in which the player raises an active god weapon. */
export class GodWeaponMainView extends PopTabPanel {
  gImgBg: Image;
  gModel: ModelStage;
  gImgName: Image;
  gFight: ImageFront;
  gTxtTalent: Label;
  gBtnLeft: SimpleButton;
  gBtnRight: SimpleButton;
  gBtnDetail: SimpleButton;
  gBtnChange: SimpleButton;
  gBtnSignet: SimpleButton;
  gBtnRebirth: SimpleButton;
  private weapons: readonly GodWeaponVo[];
  private weapon: GodWeaponVo;
  /** The sum of the weapon's levels when it was last shown. */
  private shownLevels: number;

  constructor() {
    super('skins.godWeaponMainViewSkin', Frame.MAIN);
    this.setImgTitle(287);
    this.gTabGroup.anchors = { fromBottom: PAGES_HEIGHT };
    this.gImgBg.source = UrlManager.getGodWeaponBg();
    this.gModel.mirrored = true;
    this.gModel.preloadSuccess();
    for (const effectId of Object.values(SUCCESS_WORDS)) if (effectId) Effect.preLoadEffect(effectId);
    this.onTap(this.gBtnLeft, () => this.turn(-1));
    this.onTap(this.gBtnRight, () => this.turn(1));
    this.onTap(this.gBtnDetail, () =>
      GodWeaponController.getInstance().showGodWeaponPreviewView(this.weapon.id, true, true),
    );
    this.onTap(this.gBtnChange, () =>
      this.appDispatcher(EventName.OPEN_GODWEAPON_CHANGE_PANEL, { id: this.weapon.id }),
    );
    this.onTap(this.gBtnSignet, () => this.appDispatcher(EventName.OPEN_GOD_WEAPON_SIGNET, { vo: this.weapon }));
    this.onTap(this.gBtnRebirth, this.openRebirth);
  }

  protected override initClasss(): void {
    this.gClass = [GodWeaponLevelUpTabView, GodWeaponSkillTabView, GodWeaponRefineTabView, GodWeaponCastingTabView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  /**
   * Needs exactly one id, that of an active weapon. No id or several give TEXT_NO_ID, and a single
   * id outside the active list gives TEXT_NOT_ACTIVE. In both cases the weapon shown before stays
   * set.
   */
  override showPanel(index: number, ids: readonly number[] = []): void {
    const weapons = GodWeaponManager.getInstance().getGodWeaponAitiveList().sort(strongestFirst);
    const weapon = weapons.find(({ id }) => id === ids[0]);
    if (ids.length !== 1 || !weapon) {
      Message.say(ids.length === 1 ? TEXT_NOT_ACTIVE : TEXT_NO_ID);
      return;
    }
    // Both fields are set before super.showPanel(), because setIndex() reads the weapon to pass it
    // to a page.
    this.weapons = weapons;
    this.weapon = weapon;
    super.showPanel(index);
    this.updateView();
  }

  /**
   * Replaces whatever data the caller gives with the current weapon, so callers such as turn() can
   * pass null.
   */
  override setIndex(index: number, _data: unknown = null, force = false, jump = false): void {
    super.setIndex(index, [this.weapon], force, jump);
  }

  override active(): void {
    super.active();
    // The answer may be about a weapon that the player has left meanwhile.
    let hasRisen = false;
    this.listen(EventName.UPDATE_GOD_WEAPON_INFO, () => {
      // The old sum is read first, since updateView() overwrites it. With levels 10, 3, 2 and 1
      // the sum is 16; a raise to 11 makes it 17, so hasRisen becomes true. If another weapon was
      // raised, the sum stays 16 and no effect plays.
      const { shownLevels } = this;
      this.updateView();
      hasRisen = this.shownLevels > shownLevels;
    });
    this.listen(EventName.GODWEAPON_UPGRADE_SUCCESS, ({ data }) => {
      if (hasRisen) this.gModel.playSuccess({ effectId: SUCCESS_WORDS[data] ?? PLAIN_SUCCESS, scale: 2 });
    });
    this.listen(EventName.GODWEAPON_CHANGE_ID_CHANGE, this.updateView);
    for (const [source, type] of dotChanges()) this.listenPerFrame(source, type, this.markForms);
    this.gBtnChange.visible = SystemOpenManager.getInstance().isSystempOpen(SystemIconID.GOD_WEAPON_CHANGE);
    this.markForms();
  }

  private updateView(): void {
    const { weapon, weapons } = this;
    const manager = GodWeaponManager.getInstance();
    this.shownLevels = Object.values(LEVEL_FIELDS).reduce((sum, field) => sum + weapon[field], 0);
    this.gTxtTalent.htmlText = talentText(weapon);
    this.gFight.setText(manager.getGodWeaponFight(weapon.id), 'font_fightHero', -5);
    // A form replaces only the model; the offsets still come from the weapon. If the tables lack
    // the form, lookOf() gives null and the weapon's own model is shown.
    this.gModel.show((manager.lookOf(weapon.id, weapon.changeId) ?? weapon).modelId, weapon.offsetX, weapon.offsetY);
    this.gImgName.source = UrlManager.getGodWeaponName(weapon.id);
    // Compared by identity, which works because the weapon is itself an element of the snapshot.
    // With a single weapon both arrows are hidden.
    this.gBtnLeft.visible = weapon !== weapons[0];
    this.gBtnRight.visible = weapon !== weapons[weapons.length - 1];
  }

  private markForms(): void {
    this.gBtnChange.marked = GodWeaponManager.getInstance().checkAllChangeBubble();
  }

  private turn(by: number): void {
    // A step past either end reads undefined from the array, and the current weapon then stays.
    this.weapon = this.weapons[this.weapons.indexOf(this.weapon) + by] ?? this.weapon;
    // The index is the same as before and only the weapon differs, hence force.
    this.setIndex(this.gCurIndex, null, true);
    this.updateView();
  }

  private openRebirth(): void {
    if (this.weapon.isRaised) this.appDispatcher(EventName.OPEN_WEAPON_REBIRTH_PRE_PANEL, { vo: this.weapon });
    else Message.say(TEXT_UNTOUCHED);
  }
}

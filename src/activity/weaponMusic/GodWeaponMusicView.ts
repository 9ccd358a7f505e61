/*
 * Presents the weapon form of the event with its model, name, cost and attributes, next to the
 * score and the bar of boxes. All of this is redrawn from the manager by updateView, which follows
 * the manager's view event. Taps on a box or on the button leave the page as events.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { AttConst } from '#hero/att/AttConst';
import { GodWeaponManager } from '#hero/godWeapon/GodWeaponManager';
import { PropManager } from '#items/prop/PropManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { ModelStage } from '#ui/effect/ModelStage';
import type { Label } from '#ui/text/Label';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import type { StageBar } from '../shared/race/StageBar';
import { GodWeaponMusicManager } from './GodWeaponMusicManager';

const TEXT_CHIP = 1020345;
const TEXT_FORM = 1020346;
const TEXT_ATTRIBUTES = 1020347;
const TEXT_SCORE = 1020348;

/**
 * Taken off its class, so getLanguage has to work without its this.
 */
const text = LanguageUtil.getLanguage;
const music = () => GodWeaponMusicManager.getInstance();

/** The page that presents a form of a god weapon, with boxes for collecting its chips. */
export class GodWeaponMusicView extends OperateActivityBaseView {
  /**
   * The base constructor must have filled these fields, because the lines after super() already
   * use them.
   */
  gImgScene: Image;
  gModel: ModelStage;
  gImgName: Image;
  gTxtChip: Label;
  gTxtForm: Label;
  gTxtAttributes: Label;
  gTxtScore: Label;
  gStages: StageBar;
  gBtnGo: SimpleButton;

  constructor() {
    super('skins.godWeaponMusicView');
    this.gModel.mirrored = true;
    this.gImgScene.loadByURL(UrlManager.getGodWeaponMusicBg('godWeaponChangeBg', '.jpg'));
    this.gStages.onStage = ({ id }) => this.appDispatcher(EventName.OPEN_GOD_WEAPON_MUSIC_BOX_PANEL, id);
    this.onTap(this.gBtnGo, () => this.appDispatcher(EventName.OPEN_GODWEAPON_CHANGE_PANEL));
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_GOD_WEAPON_MUSIC_VIEW, this.updateView);
  }

  protected override updateView(): void {
    const { totalScore, stageList } = music();
    this.gTxtScore.htmlText = text(TEXT_SCORE, totalScore);
    this.gStages.show(stageList, totalScore);
    // The form is redrawn along with the score, since a new configuration can arrive while the
    // page is open.
    this.showForm();
  }

  private showForm(): void {
    const { godWeaponChangeId: id, chipItemId, chipScore } = music();
    const weapons = GodWeaponManager.getInstance();
    const chip = PropManager.getInstance().getPropConfigData(chipItemId)?.name ?? '';
    const form = weapons.getChangeVo(id);
    // The row for level 0 holds the cost of activating the form, of which only the first item is
    // shown. The row for level 1 holds the attributes, of which at most two are shown. A missing
    // row leaves the cost undefined or the attributes empty.
    const cost = weapons.getChangeLvUpConfByIdAndLv(id, 0)?.itemCost[0];
    const attributes = weapons.getChangeLvUpConfByIdAndLv(id, 1)?.attList.slice(0, 2) ?? [];
    // Each attribute gives a name and a value, so two attributes make four words. A single one
    // makes two, and the two empty strings added below then fill the third and fourth places.
    const words = attributes.flatMap(({ type, value }) => [
      AttConst.getAttName(type),
      AttConst.getAttValue(type, value),
    ]);
    // Without a chip name the label is left empty.
    this.gTxtChip.htmlText = chip && text(TEXT_CHIP, chip, chipScore);
    this.gTxtForm.htmlText = form && cost ? text(TEXT_FORM, cost.count, chip, form.name) : '';
    // A form may have only one attribute.
    this.gTxtAttributes.htmlText = form && words.length ? text(TEXT_ATTRIBUTES, ...words, '', '') : '';
    this.gModel.show(form?.modelId ?? 0, form?.offsetX, form?.offsetY);
    this.gImgName.visible = !!form;
    // An unknown form only hides the picture, so its old source may stay.
    if (form) this.gImgName.source = UrlManager.getGodWeaponName(id);
  }
}

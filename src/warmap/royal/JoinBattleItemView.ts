/*
 * Shows one city of the royal battle and keeps it current while the view is active. updateView
 * ties the item to a city object, whose update event then redraws the name, flag, city image and
 * attacker rows through refresh. The slot set through campId only chooses the layout, while the
 * city's data chooses the pictures. deActive unties the city, so updateView has to run again
 * before the item follows one.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { HandlerType } from '#core/const/HandlerType';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { escapeMarkup } from '#engine/text/markup';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MapConst } from '../tile/MapConst';
import { RoyalBattleCityVo } from './RoyalBattleCityVo';
import { RoyalBattleManager } from './RoyalBattleManager';

const TEXT_TILE = 65729;
const EFFECT_BATTLE = 2001;
/** The number of the royal city's slot. The same number marks the flag of a city that nobody holds. */
const ROYAL = 4;
const ROW_HEIGHT = 32.5;
const ROWS = [0, 1, 2, 3] as const;

type Row = (typeof ROWS)[number];
/**
 * These names exist for the type checker only: the cast in refresh doesn't test that the skin
 * holds parts numbered 0 to 3.
 */
type CampParts = Record<`gGroupCamp${Row}`, Group> &
  Record<`gImgCamp${Row}`, Image> &
  Record<`gLblCampName${Row}`, Label>;

/**
 * Camp 0 never gets the prefix, even on a merged server. There, camp 2 gives "merge_warFlag_2_png"
 * for the flag.
 */
const merged = (camp: number) => (camp > 0 && GameManager.getInstance().isMergeServer ? 'merge_' : '');

/** A city of the royal battle, with its holder's flag and the strength of those who attack it. */
export class JoinBattleItemView extends BaseContainer {
  gImgFlag: Image;
  gImgSmallCity: Image;
  gImgBigCity: Image;
  gImgCampsBg: Image;
  gLblName: Label;
  private readonly battle = new LoopingEffect(EFFECT_BATTLE, (effect) => effect.showEffect(120, 100, this));
  private city: RoyalBattleCityVo | null = null;

  constructor() {
    super('skins.joinBattleItemView');
    this.onTap(this.gLblName, this.goThere);
  }

  /** The city's slot, from 1. */
  set campId(slot: number) {
    const isRoyal = slot === ROYAL;
    this.gImgFlag.position.set(isRoyal ? 195 : 177, isRoyal ? -20 : -4);
    this.gImgBigCity.visible = isRoyal;
    this.gImgSmallCity.visible = !isRoyal;
  }

  get royalBattleVo(): RoyalBattleCityVo | null {
    return this.city;
  }

  updateView(city: RoyalBattleCityVo): void {
    // The old city must be let go before the field is overwritten, or its listener would stay
    // behind and go on redrawing this item.
    this.forget();
    this.city = city;
    city.addEventListener(RoyalBattleCityVo.ROYAL_BATTLE_UPDATE, this.refresh, this);
    // The event reports later changes only, so the data that the city already has is drawn at
    // once.
    this.refresh();
    this.setBattleEffectVisible(RoyalBattleManager.getInstance().isStartRoyalBattle());
  }

  setBattleEffectVisible(shown: boolean): void {
    this.battle.shown = shown;
  }

  override deActive(): void {
    super.deActive();
    this.setBattleEffectVisible(false);
    this.forget();
  }

  /**
   * Calling this without a city does nothing, so both updateView and deActive can use it at any
   * time.
   */
  private forget(): void {
    this.city?.removeEventListener(RoyalBattleCityVo.ROYAL_BATTLE_UPDATE, this.refresh, this);
    this.city = null;
  }

  private refresh(): void {
    if (!this.city) return;
    const { cityName, posX, posY, defendCamp, attackList } = this.city;
    // The city's position may come later than its other data.
    this.gLblName.htmlText =
      escapeMarkup(cityName) + HtmlUtil.color(LanguageUtil.getLanguage(TEXT_TILE, posX, posY), ColorUtil.GREEN_STR);
    this.gImgFlag.load('flagIcon1_json', `${merged(defendCamp)}warFlag_${defendCamp}_png`);
    // A holder of 0 is replaced by 4 in both city images, so an unheld city shows picture 4. Both
    // sources are set whichever image is visible, so the order of campId and updateView doesn't
    // matter.
    this.gImgSmallCity.source = `royalBattle_json.royalBattle_city_small${defendCamp || ROYAL}_png`;
    this.gImgBigCity.source = `royalBattle_json.royalBattle_city_big${defendCamp || ROYAL}_png`;
    this.gImgCampsBg.visible = attackList.length > 0;
    // The background grows with the number of attackers: three of them give 97.5. With none it is
    // hidden as well.
    this.gImgCampsBg.height = ROW_HEIGHT * attackList.length;
    const parts = this as this & CampParts;
    for (const row of ROWS) {
      // The list holds just the camps with troops left, so rows fill from the top and a row's
      // number is not its camp. Rows past the end are hidden and keep their old contents.
      const attack = attackList[row];
      parts[`gGroupCamp${row}`].visible = !!attack;
      if (!attack) continue;
      const camp = attack.campId.value;
      parts[`gLblCampName${row}`].htmlText = MapConst.getCampHpStr(camp, attack.totalHp);
      parts[`gImgCamp${row}`].load('roleMessage_json', `roleMessage_${merged(camp)}${camp}_png`);
    }
  }

  private goThere(event: EngineTouchEvent): void {
    // The event stops here, since a tap on the rest of the city joins its battle.
    event.stopPropagation();
    if (!this.city) return;
    HandlerUtil.doHandler(HandlerType.OPEN_WORLDWAR, [this.city.posX, this.city.posY]);
    PopPanelManager.closeAll();
  }
}

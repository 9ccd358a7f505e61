/*
 * Draws a city with its defenders and, if there is one, an attacker with a countdown. The view
 * keeps no copy of the data, so its owner has to call show again after a change. The list of wars
 * and the window on the map both use it.
 */
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { type City, shownLevel } from '#warmap/label/tileNames';
import { showCityPicture } from '../city/cityLooks';
import { CountryManager } from '../nation/CountryManager';
import type { MapCountryWarAttackerVo } from './MapCountryWarVo';

const TEXT_TIME_LEFT = 7609101;
const TEXT_PEACE = 7609102;
const TEXT_NEUTRAL = 7609103;
const TEXT_TROOPS = 7609104;

/**
 * The function is called without its class here, so it has to work without `this`.
 */
const { getLanguage } = LanguageUtil;

interface NationWarSides {
  readonly city: City & { readonly name: string; readonly type: number };
  readonly defendHp: number;
  readonly attacker: Pick<MapCountryWarAttackerVo, 'campId' | 'hp' | 'fightTime'> | null;
}

/**
 * Camp 0 gets the text for a neutral city, and other camps are named by CountryManager.
 */
const nameOfCamp = (camp: number) =>
  camp ? CountryManager.getInstance().getCampName(camp) : getLanguage(TEXT_NEUTRAL);

/** Shows a city with its attackers and its defenders. */
export class NationWarView extends BaseContainer {
  gImgCity: Image;
  gTxtName: Label;
  gTxtTime: Label;
  gGroupAttack: Group;
  gImgAtkCamp: Image;
  gTxtAtkName: Label;
  gTxtAtkHp: Label;
  gImgDefCamp: Image;
  gTxtDefName: Label;
  gTxtDefHp: Label;

  constructor() {
    super('skins.NationWarView');
  }

  show({ city, defendHp, attacker }: NationWarSides): void {
    showCityPicture(this.gImgCity, city.type, city.level, city.camp);
    this.gTxtName.text = `${city.name} Lv.${shownLevel(city)}`;
    this.gImgDefCamp.source = `nationWar_json.nationWar_flag_${city.camp}_png`;
    this.gTxtDefName.text = nameOfCamp(city.camp);
    this.gTxtDefHp.text = getLanguage(TEXT_TROOPS, defendHp);
    this.gGroupAttack.visible = attacker !== null;
    // The same view may show another city next. A countdown that still ran would overwrite the
    // text for peace, so it has to stop first.
    stopCountDown(this.gTxtTime);
    this.gTxtTime.text = getLanguage(TEXT_PEACE);
    // The text for peace stays only in this case. With an attacker, the countdown takes over the
    // same label.
    if (!attacker) return;
    this.gImgAtkCamp.source = `nationWar_json.nationWar_flag_${attacker.campId}_png`;
    this.gTxtAtkName.text = nameOfCamp(attacker.campId);
    this.gTxtAtkHp.text = getLanguage(TEXT_TROOPS, attacker.hp);
    countDown(this.gTxtTime, attacker.fightTime, (left) =>
      getLanguage(TEXT_TIME_LEFT, TimeUtil.getTimeStrBySeconds(left)),
    );
  }
}

/*
 * Shows the name, level and damage of one attacker in a list entry that `setData` can refill at
 * will.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';

const TEXT_LEVEL = 994181;

/** The damage that one attacker has done to a city. */
export class CityHurtStatisticsLeftItem extends BaseContainer {
  gTxtName: Label;
  gTxtLv: Label;
  gTxtHurt: Label;

  /**
   * Another skin may be passed, provided it has the three labels that `setData` fills.
   */
  constructor(skinName = 'skins.cityHurtStatisticsLeftItemSkin') {
    super(skinName);
  }

  setData({ hurt, name, lv }: { readonly hurt: number; readonly name: string; readonly lv: number }): void {
    this.gTxtName.text = name;
    this.gTxtLv.text = LanguageUtil.getLanguage(TEXT_LEVEL, lv);
    this.gTxtHurt.text = `${hurt}`;
  }
}

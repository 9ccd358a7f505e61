/*
 * Shows the nation's name and level with its progress to the next level. The values are read from
 * the country manager on activation and after each change of the nation's building data or of its
 * name.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { escapeMarkup } from '#engine/text/markup';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { CountryManager } from '../nation/CountryManager';

const TEXT_LEVEL = 994181;
const TEXT_NATION_LEVEL = 7604037;
const TEXT_TOP_LEVEL = 994189;

/** Shows the nation's level, and how much is missing for the next one. */
export class NationLevelView extends BaseContainer {
  gTxtCountryLv: Label;
  gTxtCountryExp: Label;
  gBarExp: ProgressBar;

  constructor() {
    super('skins.nationLevelView');
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_COUNTRY_BUILD_INFO, this.refresh);
    this.listen(EventName.MERGE_CAMP_INFO_UPDATE, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const country = CountryManager.getInstance();
    const { level, exp } = country.getCountryBuildInfoVo();
    // There is no row above the highest level, so a missing one means the top is reached: the text
    // says so and the bar is hidden.
    const next = country.getCountryLevelCfg(level + 1);
    // The name goes into `htmlText`, where unescaped characters could be taken for markup.
    const name = escapeMarkup(country.getCampName());
    this.gTxtCountryLv.htmlText = LanguageUtil.getLanguage(
      TEXT_NATION_LEVEL,
      name,
      LanguageUtil.getLanguage(TEXT_LEVEL, level),
    );
    this.gTxtCountryExp.text = next
      ? `${exp}/${country.formatMoney(next.countryExp)}`
      : LanguageUtil.getLanguage(TEXT_TOP_LEVEL);
    this.gBarExp.visible = !!next;
    // The bar takes a percentage: 50 of 200 points give 25.
    if (next) this.gBarExp.value = (100 * exp) / next.countryExp;
  }
}

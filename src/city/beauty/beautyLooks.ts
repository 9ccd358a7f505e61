// Functions that several screens of the beauty home share.
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CANCEL, TEXT_OK } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { PropManager } from '#items/prop/PropManager';
import { RoleManager } from '#player/role/RoleManager';
import { AlertProp } from '#ui/alert/AlertProp';
import type { Cost } from '#ui/cost/price';
import { type Portrait, showPortrait } from '../prison/portrait';
import { BeautyHomeManager } from './BeautyHomeManager';
import type { BeautyInfoVo } from './records';

const TEXT_SILENCE = 30008;
/** The names of all beauties have the colour of this quality. */
export const NAME_QUALITY = 5;

const text = LanguageUtil.getLanguage;

export function showBeauty(view: Portrait & { readonly gImgBg: Image }, { beautyId, heroConfig }: BeautyInfoVo): void {
  const config = BeautyHomeManager.getInstance().getBeautyConfigInfoVoByHeroId(beautyId);
  if (config) view.gImgBg.loadByURL(UrlManager.getBeautyHomeItemBg(config.backImg));
  showPortrait(view, heroConfig, NAME_QUALITY);
}

export const hasSkillToRaise = ({ beautySkillList }: BeautyInfoVo): boolean =>
  beautySkillList.some(({ isCanUpgrade }) => isCanUpgrade === 1);

interface PriceQuestion {
  /** A text with places for the item's name, the price and the beauty's name. */
  readonly textId: number;
  readonly noAlertType: number;
  readonly price: number;
  readonly beauty: BeautyInfoVo;
}

export function askPrice({ textId, noAlertType, price, beauty }: PriceQuestion, shown: Cost, onYes: () => void): void {
  const item = PropManager.getInstance().getPropConfigData(shown.tid);
  AlertProp.show({
    text: text(textId, item?.colorName, price, beauty.heroConfig?.colorName),
    items: [shown],
    yes: text(TEXT_OK),
    onYes,
    no: text(TEXT_CANCEL),
    tick: text(TEXT_SILENCE),
    noAlertType,
  });
}

/** Asks the player whether he pays the price in renown. `onPaid` only runs if he agrees and has enough. */
export function askRenown(question: PriceQuestion, onPaid: () => void): void {
  askPrice(question, { tid: MoneyId.RENOWN, count: RoleManager.selfPlayerVo.renown }, () => {
    if (MoneyUtil.judgeMeetMoneyCount(MoneyType.RENOWN, question.price)) onPaid();
  });
}

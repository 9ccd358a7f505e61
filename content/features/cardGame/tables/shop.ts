/*
 * Turns two goods into prop shop rows, both tied to the running of the card game.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows, whileOperating } from '../../shop/goods';

const GOODS = [
  [110580, 80, { day_count: 20, ...whileOperating(OPERATE_ACTIVITY_TYPE.CARD_GAME) }],
  [110581, 40, { day_count: 50, ...whileOperating(OPERATE_ACTIVITY_TYPE.CARD_GAME) }],
] as const;

/**
 * Exported as a function, so rows are built when it is called.
 */
export default () => shopRows(PropShopType.PROP, MoneyType.GOLD_COIN_CONFIG, GOODS, 581);

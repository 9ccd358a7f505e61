/*
 * Breaks high-grade pieces down into the debris that makes them and whatever was spent on their
 * level and star. `termsOf` works out the price and the return for both the preview and the real
 * order, so the player gets what he was shown as long as the piece hasn't changed.
 */
import { PropType } from '#core/const/PropType';
import { MoneyId } from '#core/money/MoneyId';
import {
  C_EQUIP_REBIRTH,
  C_EQUIP_REBITTH_PRIVIEW,
  M_EQUIP_REBIRTH_RETRUN,
  M_EQUIP_REBITTH_PRIVIEW_RETURN,
} from '#items/decompose/messages';
import { type Amount, Bag, PROPS } from '../bag/Bag';
import { addItems, charge, sumUp, takeItems } from '../bag/items';
import { reportDeed } from '../deeds';
import { isHighGrade } from '../equip/pieces';
import type { Game } from '../Game';
import { spentOn } from '../highGrade/ladders';
import { need, Refused } from '../refusal';

declare module '../deeds' {
  interface DeedKinds {
    decomposeEquip: 'treasures and war horses decomposed, of their template';
  }
}

/**
 * Multiplied by the piece's color, so a color of 4 costs 40 gold coins.
 */
const GOLD_A_QUALITY = 10;

/** The debris that it takes to make the piece. */
const debrisOf = (tid: number): Amount[] =>
  Object.entries(PROPS).flatMap(([id, prop]) =>
    prop?.type === PropType.DEBRIS && prop.effectParam?.[0] === tid
      ? { tid: Number(id), count: prop.effectParam[1] }
      : [],
  );

export default function decompose(game: Game): void {
  const termsOf = (itemId: number) => {
    const { tid, level, star, color } = need(game.state(Bag).props.get(itemId), Refused.GONE);
    need(isHighGrade(tid), Refused.NOT_POSSIBLE);
    // Debris and spent items can contain the same item, so they are added up into one list.
    const awardList = sumUp([...debrisOf(tid), ...spentOn(tid, level.value, star.value)]);
    return { cost: GOLD_A_QUALITY * color.value, awardList };
  };

  game.on(C_EQUIP_REBITTH_PRIVIEW, ({ itemId }) => game.send(M_EQUIP_REBITTH_PRIVIEW_RETURN, termsOf(itemId)));

  game.on(C_EQUIP_REBIRTH, ({ itemId }) => {
    // The terms are read from the piece in the bag, so this has to happen before `takeItems`
    // removes it.
    const { cost, awardList } = termsOf(itemId);
    charge(game, [{ tid: MoneyId.GOLD_COIN, count: cost }]);
    const [{ tid }] = takeItems(game, [{ id: itemId, count: 1 }]);
    addItems(game, awardList);
    game.send(M_EQUIP_REBIRTH_RETRUN, { awardList });
    reportDeed(game, 'decomposeEquip', { of: tid });
  });
}

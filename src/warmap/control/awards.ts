/*
 * Tells the player what he has received from a special resource. The message joins a name and a
 * count, and an item also flies to the bag from the middle of the stage.
 */
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { GameUtil } from '#core/util/GameUtil';
import { PropManager } from '#items/prop/PropManager';
import { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import type { M_RECEIVE_SPECIAL_RESOURCE } from '../tile/messages';

const TEXT_RECEIVED = 59090;
const Gain = { ITEM: 4, MONEY: 5 } as const;
/** The names of the kinds of gain that are neither items nor money. */
const GAIN_TEXTS: Readonly<Record<number, number | undefined>> = { 1: 59092, 2: 59093, 3: 2005 };

export function showSpecialGain({ gainType: { value: type }, gainId, gainCount }: M_RECEIVE_SPECIAL_RESOURCE): void {
  if (type === Gain.ITEM) flyToBag(gainId, gainCount);
  Message.say(TEXT_RECEIVED, `${nameOfGain(type, gainId)}×${gainCount}`);
}

function nameOfGain(type: number, id: number): string {
  if (type === Gain.ITEM) return PropManager.getInstance().getPropConfigData(id)?.name ?? '';
  if (type === Gain.MONEY) return MoneyUtil.getMoneyNameById(id);
  // A kind without an entry gets an empty name, so a count of 3 is shown as "×3".
  const text = GAIN_TEXTS[type];
  return text ? LanguageUtil.getLanguage(text) : '';
}

function flyToBag(tid: number, count: number): void {
  const cell = PropGrid.getPropGrid();
  cell.setData(tid, count);
  MoveMotionUtil.moveToBag(cell, { x: GameUtil.stageWidth / 2, y: GameUtil.stageHeight / 2 });
  // The cell is given back as soon as the call returns, so `moveToBag` must have taken what it
  // needs by then.
  cell.disposeAndCache();
}

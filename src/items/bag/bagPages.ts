/*
 * Describes the pages of the bag's window as data, so that BagView needs no case for a single
 * page. It reads the row at the current tab index, asks for the items of that kind, and calls
 * `run` when the button is tapped. The actions change nothing in the bag themselves: they ask for
 * another window, by a handler type or by an event.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { mayUse } from '#guide/functionOpen/mayUse';
import { PropTabType } from '../prop/PropTabType';

const TEXT_COMPOSE = 66078;
const TEXT_SELL = 31008;
const TEXT_DECOMPOSE = 66077;
/** The page of the composing window that is for dragon souls. */
const DRAGON_SOULS = 1;

/** The button below the items of a page. */
interface Action {
  /**
   * The id of a text, which BagView looks up when it shows the page.
   */
  readonly label: number;
  readonly run: () => void;
}

interface BagPage {
  readonly label: number;
  /**
   * A value of PropTabType, by which BagManager picks the items.
   */
  readonly items: number;
  readonly action?: Action;
}

/** The pages in the order of `BagViewTab`. */
export const BAG_PAGES: readonly BagPage[] = [
  { label: 31017, items: PropTabType.COMMON },
  { label: 44039, items: PropTabType.HERO },
  { label: 1000008, items: PropTabType.EQUIP, action: { label: TEXT_COMPOSE, run: composeEquip } },
  { label: 31001, items: PropTabType.OTHER },
  { label: 14561, items: PropTabType.DRAGON_SOUL, action: { label: TEXT_COMPOSE, run: composeDragonSouls } },
  { label: 994688, items: PropTabType.GOD_EQUIP, action: { label: TEXT_SELL, run: sellGodEquip } },
  { label: 54107, items: PropTabType.HERO_SOUL, action: { label: TEXT_DECOMPOSE, run: decomposeHeroSouls } },
];

function composeEquip(): void {
  HandlerUtil.doHandler(HandlerType.OPEN_EQUIP_COMPOSE_PANEL);
}

function composeDragonSouls(): void {
  // Without permission no event is sent, so the composing window isn't asked for.
  if (mayUse(SystemIconID.DRAGON_SOUL)) GameDispatcher.send(EventName.OPEN_EQUIP_COMPOSE_PANEL, DRAGON_SOULS);
}

function sellGodEquip(): void {
  GameDispatcher.send(EventName.OPEN_GOD_EQUIP_ONE_KEY_SELL_PANEL);
}

function decomposeHeroSouls(): void {
  HandlerUtil.doHandler(HandlerType.OPEN_HERO_SOUL_DECOMPOSE_PANEL);
}

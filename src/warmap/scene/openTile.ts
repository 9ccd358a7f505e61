/*
 * Decides what a tile opens and passes the work on, mostly as events, without keeping any state of
 * its own. The tests run in a fixed order and the first match wins, so the tile's menu is left for
 * whatever no earlier case has claimed.
 */
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { attempt } from '#core/wire/Attempt';
import type { Container } from '#engine/display/Container';
import { Message } from '#ui/message/Message';
import { RoyalBattleManager } from '../royal/RoyalBattleManager';
import { MapConst } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';
import { M_RECEIVE_SPECIAL_RESOURCE } from '../tile/messages';
import { sceneParts } from './sceneParts';

const TEXT_OPENS_AFTER_MERGE = 30513;
const TEXT_OPENS = 32554;
const LEFT_TIME_STYLE = 7;
/** The distance from the menu's corner to the tile's corner. */
const MENU_OFFSET = { x: 100, y: 120 };

/** Opens what a tile offers: its window, a message or the menu. */
export function showSelectGridControl(tile: MapVo, layer: Container): void {
  // Being first, this case also takes a monster tile that has a special resource.
  if (tile.isMonsterType || tile.isNanbanType) GameDispatcher.send(EventName.OPEN_MAP_MONSTER_PANEL, tile);
  else if (tile.specialResourceVo?.isReceiveState) receiveSpecialResource(tile);
  else if (tile.specialResourceVo) GameDispatcher.send(EventName.OPEN_MAP_SPECIAL_RESOURCE_PANEL, tile);
  else if (tile.isRoyalBattleType) {
    // Whether the battle has started is asked at each call, so the same tile can open either
    // panel.
    GameDispatcher.send(
      RoyalBattleManager.getInstance().isStartRoyalBattle()
        ? EventName.OPEN_ROYAL_FIGHT_PANEL
        : EventName.OPEN_ROYAL_BATTLE_PANEL,
    );
  } else if (tile.isCountryWarType && tile.countryWarOpenLeftTime > 0) tellOpening(tile);
  else {
    // The menu goes up and to the left of the tile's corner: a corner at (500, 400) puts it at
    // (400, 280). If no `tileMenu` is set, the whole chain is skipped and nothing opens.
    const corner = MapConst.getPixelByGridPos(tile.posX, tile.posY);
    sceneParts.tileMenu?.().show(tile, layer, corner.x - MENU_OFFSET.x, corner.y - MENU_OFFSET.y);
  }
}

/**
 * Sends just the resource's id and leaves the tile unchanged here.
 */
export function receiveSpecialResource({ specialResourceId: id }: MapVo): void {
  attempt(EventName.REQUEST_RECEIVE_SPECIAL_RESOURCE, id).until(M_RECEIVE_SPECIAL_RESOURCE);
}

/**
 * Expects a left time above zero, which the caller has checked.
 */
function tellOpening({ countryWarOpenTime, countryWarOpenLeftTime }: MapVo): void {
  const { isMergeServer, mergeServerTime } = GameManager.getInstance();
  // The day is counted from the merge on a merged server and from the server's opening otherwise.
  // The text below is chosen by the same flag, so the two must change together.
  const day = TimeUtil.getOPenDay(
    countryWarOpenTime,
    isMergeServer ? mergeServerTime : CampaignHallManager.getInstance().openServerTime,
  );
  const left = TimeUtil.getTimeStrBySecond(countryWarOpenLeftTime, LEFT_TIME_STYLE);
  Message.say(isMergeServer ? TEXT_OPENS_AFTER_MERGE : TEXT_OPENS, day, left);
}

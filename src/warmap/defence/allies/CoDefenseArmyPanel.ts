/*
 * Lists the allied armies on one city's wall and lets the player send his own or ask for help.
 * `showPanel` notes the owner and shows a waiting text, and the answer to the controller's request
 * then fills the window through an event. Later answers fill it again, and armies that have left
 * meanwhile stay as faded rows until the window is shown anew. The city's tile is held here and
 * goes back to the manager when the player chooses to send an army.
 */
import { EventName } from '#core/bus/EventName';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MapType } from '#core/const/MapType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HeadGrid } from '#ui/head/HeadGrid';
import { KeptRows } from '#ui/list/KeptRows';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MapBattleTeamItemType } from '../../army/armyRules';
import { WarfareManager } from '../../army/WarfareManager';
import { MapVo } from '../../tile/MapVo';
import type { CoDefenseArmyVo, CoDefenseVo } from '../CoDefenseVo';
import { rewind } from '../rewind';
import { CoDefenseArmyItemView } from './CoDefenseArmyItemView';
import { showDefender } from './showDefender';

const TEXT_COUNT = 32205;
const TITLE = 168;

/** Makes the tile's record for a city that wasn't chosen on the map. */
function tileOf({ posX, posY, playerId, playerName, playerLevel }: CoDefenseVo): MapVo {
  // These fields turn the record of an empty tile into that of a player's city.
  const city = { type: MapType.PLAYER, userId: playerId, userName: playerName, level: playerLevel };
  return Object.assign(MapVo.getSpaceVo(posX, posY), city);
}

/** The allies on the wall of a city, the player's or another's. */
export class CoDefenseArmyPanel extends PopPanel {
  gContent: Group;
  gTxtWaiting: Label;
  gHeadPlace: Group;
  gHead: HeadGrid;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtPos: Label;
  gTxtCount: Label;
  gScroller: Scroller;
  gRows: Group;
  gEmpty: Group;
  gBtnGo: SimpleButton;
  gBtnAsk: SimpleButton;
  /**
   * Rows are created when first needed and used again by position, so a row can show a different
   * army after an update.
   */
  private readonly rows: CoDefenseArmyItemView[] = [];
  /**
   * The key joins player and army, since armies of different players may have the same number.
   */
  private readonly armies = new KeptRows<CoDefenseArmyVo>(({ playerId, embattleId }) => `${playerId}-${embattleId}`);
  private ownerId = '';
  /**
   * The tile that is handed to the formation window. It stays null until the answer comes, unless
   * this city was the manager's target.
   */
  private city: MapVo | null = null;

  constructor() {
    super('skins.coDefenseArmyPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gHead = this.gHeadPlace.addChild(new HeadGrid());
    this.onTap(this.gBtnGo, this.chooseArmy);
    this.onTap(this.gBtnAsk, () => this.appDispatcher(EventName.CO_DEFENSE_CHAT));
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.CO_DEFENSE_DATA_UPDATE, this.updateView);
  }

  /** The list stays empty until the server has answered for this owner's city. */
  showPanel(ownerId: string): void {
    const armies = WarfareManager.getInstance();
    this.ownerId = ownerId;
    // Every formation window uses the manager's target, even if it is opened for something else. So the target is kept
    // here until the player chooses an army.
    this.city = armies.targetMapVo?.userId === ownerId ? armies.targetMapVo : null;
    armies.targetMapVo = null;
    // Otherwise the armies of the city shown before would appear here as ones that have left.
    this.armies.clear();
    this.gContent.visible = false;
    this.gTxtWaiting.visible = true;
    rewind(this.gScroller, this.gRows);
    this.open();
  }

  private updateView(): void {
    const data = WarfareManager.getInstance().coDefenseData;
    // An answer for a city that was opened earlier may arrive late. It must not fill this owner's
    // window.
    if (data?.playerId !== this.ownerId) return;
    const { list, posX, posY, defLv } = data;
    // The number of places depends on the wall's level in the shown city, not in the player's own.
    const limit = MainCityManager.getInstance().getData2InBuildLvlConfigByIdAndLv(MainCityMapId.WALL, defLv);
    // A tile chosen on the map is kept. One is made from the answer only if there is none.
    this.city ??= tileOf(data);
    this.gContent.visible = true;
    this.gTxtWaiting.visible = false;
    showDefender(this, data);
    this.gTxtPos.htmlText = `<u>(${posX},${posY})</u>`;
    // Counts just the armies that are there now. With 3 present, 1 gone and a limit of 5 it shows
    // 3/5, though the list has four rows.
    this.gTxtCount.htmlText = LanguageUtil.getLanguage(TEXT_COUNT, `${list.length}/${limit}`);
    this.gRows.removeChildren();
    // The result can also hold armies that are no longer in `list`. The check with `includes`
    // compares objects, so it finds those that the server has just named, and the others are shown
    // as gone.
    const armies = this.armies.update(list);
    armies.forEach((army, at) => {
      this.rows[at] ??= new CoDefenseArmyItemView();
      this.gRows.addChild(this.rows[at]).setData(army, this.ownerId, list.includes(army));
    });
    this.gEmpty.visible = !armies.length;
    // The owner can't send help to himself, so he gets the button for asking, and everyone else
    // the one for going.
    this.gBtnAsk.visible = this.ownerId === RoleManager.selfPlayerVo.userId;
    this.gBtnGo.visible = !this.gBtnAsk.visible;
  }

  private chooseArmy(): void {
    // The player sends his army from the formation window, so this window isn't needed any more.
    this.close();
    // Must be set before the event, since the formation window takes its target from the manager.
    WarfareManager.getInstance().targetMapVo = this.city;
    this.appDispatcher(EventName.OPEN_MAP_EMBATTLE_PANEL, { type: MapBattleTeamItemType.CO_DEFENSE });
  }
}

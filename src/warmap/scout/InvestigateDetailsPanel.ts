/*
 * Fills one panel from the log of a scouting: the city's wall and power, what could be plundered,
 * the troops, and the armies of the owner and his helpers. `showPanel` looks the log up by its id,
 * overwrites each field and opens the panel last. The lists are built anew for each log and
 * emptied again when the panel closes.
 */
import { MapType } from '#core/const/MapType';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { LinkText } from '#ui/link/LinkText';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareManager } from '../army/WarfareManager';
import { MapConst } from '../tile/MapConst';
import { InvestigateDetailsItem } from './InvestigateDetailsItem';
import { showStores } from './MapPlayerResItemView';
import type { MapAttackArmyMsgVo } from './messages';
import { otherSideOf } from './otherSide';

const TEXT_WALL = 7503010;
const TEXT_POWER = 7503012;

/**
 * Armies without heroes are left out, and the others are numbered from 1 in the order that
 * remains: of an empty army and two manned ones, the manned get 1 and 2. If none is left, a single
 * item with null shows the tip.
 */
function showArmies(place: Group, armies: readonly MapAttackArmyMsgVo[]): void {
  place.removeChildren();
  const manned = armies.filter(({ heroList }) => heroList.length);
  for (const [at, army] of (manned.length ? manned : [null]).entries()) {
    place.addChild(new InvestigateDetailsItem()).setData(at + 1, army);
  }
}

/** What the player's scout has seen in a city. */
export class InvestigateDetailsPanel extends PopPanel {
  gPicture: Image;
  gTxtName: Label;
  gTxtWall: Label;
  gBarDefence: ProgressBar;
  gTxtDefence: Label;
  gTxtPower: Label;
  gTxtTime: Label;
  gScroller: Scroller;
  gContent: Group;
  gPlunder: Group;
  gTxtInfantry: Label;
  gTxtCavalry: Label;
  gTxtBowmen: Label;
  gArmies: Group;
  gHelpers: Group;
  private gLink: LinkText;

  constructor() {
    super('skins.InvestigateDetailsPanelSkin', Frame.DIALOG_RISING);
    this.setSubImgTitle(170);
    this.fitTo(this.gScroller);
    this.gLink = this.addChild(new LinkText(140));
    this.gLink.size = 22;
    this.gLink.position.set(436, 120);
  }

  /**
   * The rows are dropped on closing, so they aren't kept while the panel is hidden.
   */
  override deActive(): void {
    super.deActive();
    for (const place of [this.gPlunder, this.gArmies, this.gHelpers]) place.removeChildren();
  }

  showPanel(logId: number): void {
    const log = WarfareManager.getInstance().getInvestigatelogDataById(logId);
    // For an unknown id, nothing is changed and the panel isn't opened.
    if (!log) return;
    const { name, link } = otherSideOf(log);
    // Without a picture for this wall level, the source is null, which also clears the picture of
    // the log before.
    this.gPicture.source = MapConst.getTilePicture(MapType.PLAYER, log.CityWallLv.value)?.source ?? null;
    this.gTxtName.htmlText = name;
    this.gLink.setText(link);
    this.gTxtWall.text = LanguageUtil.getLanguage(TEXT_WALL, log.CityWallLv.value);
    this.gBarDefence.maximum = log.maxCityDefanse;
    this.gBarDefence.value = log.cityDefanse;
    this.gTxtDefence.text = `${log.cityDefanse}/${log.maxCityDefanse}`;
    this.gTxtPower.htmlText = LanguageUtil.getLanguage(TEXT_POWER, log.armyFighting);
    this.gTxtTime.text = TimeUtil.getTimeStr(log.lookTime, '/');

    // The counts are turned into plain numbers by way of their text. Above 2^53 they would lose
    // precision.
    showStores(
      this.gPlunder,
      log.plunderList.map(({ tid, count }) => ({ propId: tid, count: Number(count.toString()) })),
    );
    this.gTxtInfantry.text = `${log.infantryNum}`;
    this.gTxtCavalry.text = `${log.cavalryNum}`;
    this.gTxtBowmen.text = `${log.bowmenNum}`;
    showArmies(this.gArmies, log.armyList);
    showArmies(this.gHelpers, log.helpArmyList);
    // The panel is used again, and may still be scrolled down from the last log.
    this.gContent.scrollV = 0;
    this.open();
  }
}

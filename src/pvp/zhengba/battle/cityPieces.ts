/*
 * Draws the two pieces that stand over a city during its battle: a board with the numbers of
 * armies, which stays, and a notice with the attacker, which rises and fades by itself. Both find
 * their place through `site` and read their data from `ZhengbaCityBattleManager` again when an
 * event says it has changed. `gCityId` has to be set before a piece becomes active, because
 * `active` places and fills it.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaUtil } from '../data/ZhengbaUtil';
import { ZhengbaCityBattleManager } from './ZhengbaCityBattleManager';

const SLIDE_TIME = 250;
const RISE_TIME = 1000;
const FADE_TIME = 2000;

const map = () => ZhengbaManager.getInstance();
const battles = () => ZhengbaCityBattleManager.getInstance();

/** The base of everything that is shown over a city during its battle. */
abstract class CityPiece extends BaseContainer {
  gCityId = 0;

  /** The city's point on the map, and the distance from there to the top of its picture. */
  protected get site(): { x: number; y: number; top: number } {
    const { posX: x = 0, posY: y = 0 } = map().tables.getCityPoint(this.gCityId) ?? {};
    return { x, y, top: map().getBuildingRes(map().getCityCfgById(this.gCityId)?.wuRes ?? 0)?.topPosy ?? 0 };
  }

  override deActive(): void {
    super.deActive();
    // Pieces are pooled, so a tween left running would move this one after it has gone to another
    // city.
    stopTweens(this);
  }
}

/** A camp's flag with the number of its armies. */
class ZhengbaCityBattleCampItem extends BaseContainer {
  gImgFlag: Image;
  gTxtNum: Label;

  constructor() {
    super('skins.zhengbaCityBattleCampItem');
  }

  set data({ camp, num }: { camp: number; num: number }) {
    this.gImgFlag.source = ZhengbaUtil.getFlagImg(camp);
    this.gTxtNum.text = `${num}`;
  }
}

/** Shows the numbers of armies on both sides. */
export class ZhengbaCityBattleBuildingHeadItem extends CityPiece {
  gGroupAttackers: Group;
  gGroupDefenders: Group;

  constructor() {
    super('skins.zhengbaCityBattleBuildingHeadItem');
  }

  override active(): void {
    super.active();
    this.listen(EventName.ZHENGBA_BATTLE_CITY_COUNTER_UPDATE, this.refreshUI);
    this.listen(EventName.ZHENGBA_CITY_OPVIEW_OPEN, ({ data }) => data === this.gCityId && this.slide(true));
    this.listen(EventName.ZHENGBA_CITY_OPVIEW_CLOSE, ({ data }) => data === this.gCityId && this.slide(false));
    // Set at once from the map's state, since the buttons may be open already when the board
    // appears.
    this.position.set(this.site.x, this.yOf(map().opCityId === this.gCityId));
    this.refreshUI();
  }

  private refreshUI(): void {
    const counts = battles().getCityBaseInfo(this.gCityId)?.countList;
    this.visible = !!counts;
    if (!counts) return;
    const holder = map().getCityCamp(this.gCityId);
    // The holder is shown even with 0 armies, while attacking camps without any are left out. With
    // 3, 5, 0 and 4 at camps 1 to 4 and camp 2 as holder, the defenders show 5 and the attackers 3
    // and 4.
    fill(this.gGroupDefenders, [{ camp: holder, num: counts[holder] ?? 0 }]);
    fill(
      this.gGroupAttackers,
      counts.flatMap((num, camp) => (num && camp !== holder ? { camp, num } : [])),
    );
  }

  /** The view's y. While the city's buttons are open, the armies' portraits are above the city, so this moves down. */
  private yOf(isRingOpen: boolean): number {
    const { y, top } = this.site;
    // `top` is negative for a picture that reaches above the point: with y 500 and top -80 the
    // board rests at 420 and slides down to 500 when the buttons open.
    return isRingOpen ? y : y + top;
  }

  private slide(isRingOpen: boolean): void {
    tween<CityPiece>(this, { replace: true }).to({ y: this.yOf(isRingOpen) }, SLIDE_TIME);
  }
}

/**
 * Items are added when there are too few and hidden when there are too many, so a row keeps them
 * for later. Two entries in a row of three leave the third hidden.
 */
function fill(row: Group, entries: readonly { camp: number; num: number }[]): void {
  while (row.numChildren < entries.length) row.addChild(new ZhengbaCityBattleCampItem());
  for (const [at, item] of (row.children as ZhengbaCityBattleCampItem[]).entries()) {
    item.visible = at < entries.length;
    if (item.visible) item.data = entries[at];
  }
}

/** Shows who is attacking the city. It rises over the city and fades out. */
export class ZhengbaCityBattleUnderView extends CityPiece {
  gImgHead: Image;
  gTxtName: Label;

  constructor() {
    super('skins.zhengbaCityBattleUnderView');
  }

  override active(): void {
    super.active();
    const { x, y, top } = this.site;
    this.listen(EventName.ZHENGBA_BATTLE_CITY_REPORT_UPDATE, ({ data }) => {
      if (data.cityId === this.gCityId) this.refreshUI();
    });
    this.refreshUI();
    // The request's answer shows the notice through the listener above. The tween below doesn't
    // wait for it, so a late answer shows only what is left of the 3 seconds.
    if (!this.visible) this.appDispatcher(EventName.SEND_ZHENGBA_BATTLE_CITY_REPORT, this.gCityId);
    this.position.set(x, y);
    this.alpha = 0;
    // The notice leaves its layer at the end, but the scene still holds it until the city is
    // removed, so a repeated `show` doesn't play it again.
    tween<CityPiece>(this)
      .to({ alpha: 1, y: y + top }, RISE_TIME)
      .to({ alpha: 0 }, FADE_TIME)
      .call(this.removeFromParent, this);
  }

  private refreshUI(): void {
    const attacker = battles().getArmyReport(this.gCityId)?.attacker;
    this.visible = !!attacker;
    if (!attacker) return;
    this.gTxtName.text = attacker.playerName;
    this.gImgHead.loadByURL(UrlManager.getHeroRoundHead(attacker.playerAvatar));
  }
}

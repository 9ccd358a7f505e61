/*
 * Provides the markers for the radar: cities, battles, armies and the camera's frame. The first
 * three place themselves by having world coordinates converted straight into their position.
 * Cities and battles take a fixed point from the tables through putOnCity, whereas an army asks
 * ZhengbaTroopUnitManager and keeps asking while it marches. The frame only draws its rectangle,
 * and its owner moves it.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { FrameTimer } from '#core/time/FrameTimer';
import { GameUtil } from '#core/util/GameUtil';
import { Graphics } from '#engine/display/Graphics';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { ZhengbaArmyInfoVo } from '../data/records';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaUtil } from '../data/ZhengbaUtil';
import { ZhengbaTroopUnitManager } from '../troop/ZhengbaTroopUnitManager';

/**
 * Durations of fading out and back in, so a full blink takes 800 + 500 = 1300.
 */
const BLINK = { out: 800, in: 500 };

/**
 * The conversion writes into marker.position, so nothing is returned. A city without a point in
 * the tables leaves the marker where it is.
 */
function putOnCity(marker: BaseContainer, cityId: number): void {
  const point = ZhengbaManager.getInstance().tables.getCityPoint(cityId);
  if (point) ZhengbaUtil.transformeWorldToRadar(point.posX, point.posY, marker.position);
}

export class ZhengbaRadarCityUnit extends BaseContainer {
  gImgCity: Image;

  constructor() {
    super('skins.zhengbaRadarCityUnit');
    this.pivot.set(this.width / 2, this.height / 2);
  }

  /**
   * Can be called again whenever the camp changes, since the picture depends on the city's type
   * and its camp. An unknown id leaves the marker as it was.
   */
  setCityId(cityId: number, camp: number): void {
    const city = ZhengbaManager.getInstance().getCityCfgById(cityId);
    if (!city) return;
    putOnCity(this, cityId);
    this.gImgCity.source = ZhengbaUtil.getRadarCityRes(city.type, camp);
  }
}

/** The mark of a battle. It blinks while it is on the stage. */
export class ZhengbaRadarBattleUnit extends BaseContainer {
  constructor(cityId: number) {
    super('skins.zhengbaRadarBattleUnit');
    // Puts the city's point half a width above the bottom edge. A marker 30 wide and 40 high gets
    // the pivot (15, 25).
    this.pivot.set(this.width / 2, this.height - this.width / 2);
    putOnCity(this, cityId);
  }

  override active(): void {
    // deActive may have stopped the last blink halfway, so the marker starts again fully visible.
    this.alpha = 1;
    tween<BaseContainer>(this, { loop: true }).to({ alpha: 0 }, BLINK.out).to({ alpha: 1 }, BLINK.in);
  }

  override deActive(): void {
    // The tween loops and would not end by itself.
    stopTweens(this);
  }
}

export class ZhengbaRadarArmyUnit extends BaseContainer {
  gTxtNum: Label;
  private army: ZhengbaArmyInfoVo;

  constructor() {
    super('skins.zhengbaRadarArmyUnit');
    this.pivot.set(2, this.height);
  }

  override deActive(): void {
    FrameTimer.remove(this);
  }

  setArmyMsg(army: ZhengbaArmyInfoVo): void {
    this.army = army;
    this.gTxtNum.text = String(army.armyNumber);
    this.updateUIPos();
    // A marching army moves on between two updates, so its point is asked for repeatedly. For a
    // standing one the call above is enough.
    if (army.isMarching) FrameTimer.add(1, 0, this, this.updateUIPos);
    else FrameTimer.remove(this);
  }

  updateUIPos(): void {
    // The same position object is handed to getArmyPoint and then overwritten by the conversion,
    // so x and y are taken out as plain numbers first.
    const { x, y } = ZhengbaTroopUnitManager.getInstance().getArmyPoint(this.army, this.position);
    ZhengbaUtil.transformeWorldToRadar(x, y, this.position);
  }
}

/** The frame around what the camera shows. */
export class ZhengbaRadarMarkUnit extends Graphics {
  private fov = 0;

  /**
   * Redraws only when fov differs from the last one; the initial 0 lets the first real value
   * through. A size of 40 by 60 at fov 1.5 gives a rectangle of 60 by 90 that starts at (-30,
   * -45).
   */
  updateSize(fov: number): void {
    if (fov === this.fov) return;
    this.fov = fov;
    const { width, height } = ZhengbaUtil.getRadarMarkSize(GameUtil);
    // Without this the old rectangle would stay beside the new one.
    this.clear();
    this.rect((-width * fov) / 2, (-height * fov) / 2, width * fov, height * fov).stroke({
      width: 2,
      color: ColorUtil.RED_NUM,
    });
  }
}

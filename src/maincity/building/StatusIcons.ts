import { Image } from '#core/picture/Image';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { TapGuard } from '#ui/widget/TapGuard';
import { MainCityLayerManager } from '../map/MainCityLayerManager';
import { MARK_SCALE } from './markScale';
import { ICONS, type IconKind, type IconSite } from './statusIconTable';

const KINDS = Object.keys(ICONS) as IconKind[];
const WIDTH = 65;
const HEIGHT = 76;
const TIP_Y = 72;

/** The swinging icons over one building. They lie on the map's upper layers, so that no other building covers them. */
export class StatusIcons {
  private readonly shown = new Map<IconKind, Image>();
  private readonly switchedOn = new Set<IconKind>();
  /**
   * Ignores a second tap right after the first. The icon stays until the server has answered, so the player could send
   * the request twice.
   */
  private readonly guard = new TapGuard();
  private isEnabled = false;

  constructor(private readonly site: IconSite & DisplayObject) {}

  /** The icon of this kind; null if it isn't shown. */
  get(kind: IconKind): Image | null {
    return this.shown.get(kind) ?? null;
  }

  /** Shows or hides all icons. Those that the map has switched on appear again afterwards. */
  set enabled(on: boolean) {
    if (on === this.isEnabled) return;
    this.isEnabled = on;
    this.update();
  }

  /** Switches an icon that the map controls. Repeated calls with the same value cost nothing. */
  turn(kind: IconKind, on: boolean): void {
    if (on === this.switchedOn.has(kind)) return;
    if (on) this.switchedOn.add(kind);
    else this.switchedOn.delete(kind);
    this.update();
  }

  update(): void {
    for (const kind of KINDS) {
      const picture = this.isDue(kind) && ICONS[kind].picture(this.site);
      if (picture) this.show(kind, picture);
      else this.hide(kind);
    }
  }

  clear(): void {
    this.switchedOn.clear();
    this.enabled = false;
  }

  /** Acts like a tap on the icon. */
  tap(kind: IconKind): void {
    if (this.guard.pass()) ICONS[kind].tap(this.site, this.middleOnStage);
  }

  private get middleOnStage(): Point {
    const { tipPosx, tipPosy } = this.site.gVo;
    return this.site.toGlobal({ x: tipPosx, y: tipPosy - (HEIGHT / 2) * MARK_SCALE });
  }

  private isDue(kind: IconKind): boolean {
    const { wanted, yieldsTo } = ICONS[kind];
    if (!this.isEnabled || yieldsTo?.some((other) => this.shown.has(other))) return false;
    return wanted ? wanted(this.site) : this.switchedOn.has(kind);
  }

  private show(kind: IconKind, picture: string): void {
    const { site } = this;
    const icon = this.shown.get(kind) ?? this.make(kind);
    icon.source = `mapItem_json.${picture}`;
    icon.position.set(site.x + site.gVo.tipPosx, site.y + site.gVo.tipPosy);
    if (this.shown.has(kind)) return;
    this.shown.set(kind, icon);
    const layers = MainCityLayerManager.getInstance();
    if (kind === 'tip') layers.addItemToTipIconGroup(icon);
    else layers.addItemToWorkGroup(icon);
    ICONS[kind].came?.(site);
  }

  private hide(kind: IconKind): void {
    const icon = this.shown.get(kind);
    if (!icon) return;
    this.shown.delete(kind);
    stopTweens(icon);
    icon.removeFromParent();
    icon.dispose();
    ICONS[kind].went?.(this.site);
  }

  private make(kind: IconKind): Image {
    const icon = new Image();
    icon.width = WIDTH;
    icon.height = HEIGHT;
    icon.pivot.set(WIDTH / 2, ICONS[kind].tipY ?? TIP_Y);
    icon.scale.set(MARK_SCALE, MARK_SCALE);
    icon.touchEnabled = true;
    icon.addEventListener(EngineTouchEvent.TOUCH_TAP, (event: EngineTouchEvent) => {
      // The map must not get this event, since it would treat it as a tap on the ground.
      if (kind === 'help') event.stopImmediatePropagation();
      this.tap(kind);
    });
    tween(icon, { loop: true })
      .wait(1000)
      .to({ angle: 15 }, 100, ease.quad.in)
      .to({ angle: 0 }, 100)
      .to({ angle: -15 }, 100, ease.quad.in)
      .to({ angle: 0 }, 100);
    return icon;
  }
}

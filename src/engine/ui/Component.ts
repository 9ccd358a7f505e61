import { reportFault } from '../base/fault';
import type { DisplayObject, Size } from '../display/DisplayObject';
import { requestArrange } from '../display/layoutPass';
import { EngineEvent } from '../events/EngineEvent';
import { Group } from '../layout/Group';
import type { Dress, Skin } from '../theme/Skin';
import { findSkin } from '../theme/skins';

/** Above every listener of a view, which may count on the children. */
const FIRST = 1_000_000;

/**
 * A group that a skin fills. Parts with an id become members of the component as soon as the skin is named,
 * so a view that names it in its constructor can work with them at once. Give such fields no initialiser.
 */
export class Component extends Group {
  // Views have a "skin" or a "state" of their own, so these keep out of their way.
  private _skin: string | Skin | null;
  private _dress: Dress | null;
  private _enabled: boolean;

  constructor(skinName?: string | Skin) {
    super();
    this.touchEnabled = true;
    this._enabled = true;
    this._skin = null;
    this._dress = null;
    this.once(EngineEvent.ADDED_TO_STAGE, this.createChildren, this, false, FIRST);
    if (skinName) this.skinName = skinName;
  }

  /** The skin's name in the theme, or a skin itself; null or "" takes the skin off again. */
  get skinName(): string | Skin | null {
    return this._skin;
  }

  set skinName(value: string | Skin | null) {
    if (value === this._skin) return;
    this._skin = value;
    this.undress();
    if (!value) return;
    const skin = typeof value === 'string' ? findSkin(value) : value;
    if (skin) this.putOn(skin);
    else reportFault(new Error(`there is no skin "${value}"`), this.constructor.name);
  }

  /** The size that the skin is drawn for, where it says one. */
  override get contentSize(): Size {
    const { width = Number.NaN, height = Number.NaN } = this._dress ?? {};
    if (!Number.isNaN(width) && !Number.isNaN(height)) return { width, height };
    const size = super.contentSize;
    return { width: Number.isNaN(width) ? size.width : width, height: Number.isNaN(height) ? size.height : height };
  }

  /** What the skin says both sizes of keeps them, whatever its parts do: nothing around it has to make room. */
  override childSizeChanged(): void {
    const { width = Number.NaN, height = Number.NaN } = this._dress ?? {};
    if (Number.isNaN(width + height)) super.childSizeChanged();
    else requestArrange(this);
  }

  get enabled(): boolean {
    return this._enabled;
  }

  set enabled(value: boolean) {
    if (value === this._enabled) return;
    this._enabled = value;
    this.updateSkinState();
  }

  /**
   * Makes an object that was built in code a part, as if the skin had brought it; null takes the part away.
   * Where it hangs on the display list is up to the caller.
   */
  setPart(name: string, part: DisplayObject | null): void {
    const members = this as unknown as Record<string, DisplayObject | null | undefined>;
    const before = members[name];
    if (before === part) return;
    if (before) this.partRemoved(name, before);
    members[name] = part;
    if (part) this.partAdded(name, part);
  }

  /** Runs once, when the component first comes onto the stage, before any listener hears of that. */
  protected createChildren(): void {}

  /** A named part has become a member; all of the skin's parts are there by then. */
  protected partAdded(_name: string, _part: DisplayObject): void {}

  /** A named part is about to go with its skin; it still is a member. */
  protected partRemoved(_name: string, _part: DisplayObject): void {}

  /** The state that the skin shows: "up", "down", "disabled", … */
  protected get skinState(): string {
    return this._enabled ? 'up' : 'disabled';
  }

  /** To be called when the answer of `skinState` may have changed. */
  protected updateSkinState(): void {
    this._dress?.setState(this.skinState);
  }

  private putOn(skin: Skin): void {
    const dress = skin.dress(this, (parts) => this.addParts(parts));
    this._dress = dress;
    dress.arrange();
    this.addParts(dress.parts);
  }

  private addParts(parts: Dress['parts']): void {
    Object.assign(this, parts);
    for (const name in parts) this.partAdded(name, parts[name]);
    this.updateSkinState();
  }

  private undress(): void {
    const dress = this._dress;
    if (!dress) return;
    this._dress = null;
    const members = this as unknown as Record<string, unknown>;
    for (const name in dress.parts) {
      this.partRemoved(name, dress.parts[name]);
      if (members[name] === dress.parts[name]) members[name] = undefined;
    }
    for (const child of dress.children) this.removeChild(child);
  }
}

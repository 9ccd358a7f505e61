import { reportFault } from '../base/fault';
import type { DisplayObject, Size } from '../display/DisplayObject';
import { requestArrange } from '../display/layoutPass';
import { EngineEvent } from '../events/EngineEvent';
import { Group } from '../layout/Group';
import type { Dress, Skin } from '../theme/Skin';
import { findSkin } from '../theme/skins';

/** A priority above those of all other listeners, since they may need the children. */
const FIRST = 1_000_000;

/**
 * A group whose children come from a skin. Parts with an id become members of the component as soon as the skin is set.
 * So a view can use them in its constructor. Don't give these fields initial values, since those would replace the
 * parts.
 */
export class Component extends Group {
  // These names have an underscore, since some views have their own members `skin` or `state`.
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

  /** The name of the skin, or the skin itself. Null or "" removes it. */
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

  /** The size of the skin, if it has one. Otherwise that of the children. */
  override get contentSize(): Size {
    const { width = Number.NaN, height = Number.NaN } = this._dress ?? {};
    if (!Number.isNaN(width) && !Number.isNaN(height)) return { width, height };
    const size = super.contentSize;
    return { width: Number.isNaN(width) ? size.width : width, height: Number.isNaN(height) ? size.height : height };
  }

  /** If the skin has a fixed width and height, the size of its parts doesn't matter, so the parent isn't told. */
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
   * Makes an object a part of this component, as if it came from the skin. Null removes the part. The caller has to add
   * the object to the display list.
   */
  setPart(name: string, part: DisplayObject | null): void {
    const members = this as unknown as Record<string, DisplayObject | null | undefined>;
    const before = members[name];
    if (before === part) return;
    if (before) this.partRemoved(name, before);
    members[name] = part;
    if (part) this.partAdded(name, part);
  }

  /** Runs once, when the component first comes onto the stage. Listeners to `ADDED_TO_STAGE` run after this. */
  protected createChildren(): void {}

  /** Runs when a part with an id has become a member. All parts of the skin exist then. */
  protected partAdded(_name: string, _part: DisplayObject): void {}

  /** Runs before a part is removed together with its skin. It is still a member then. */
  protected partRemoved(_name: string, _part: DisplayObject): void {}

  /** The state that the skin shows: "up", "down", "disabled", … */
  protected get skinState(): string {
    return this._enabled ? 'up' : 'disabled';
  }

  /** Call this when the value of `skinState` may have changed. */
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

import type { BusEvent } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { IEventDispatcher, Listener, ListenerOf } from '#engine/events/IEventDispatcher';
import { Subscriptions } from '#engine/events/Subscriptions';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { type HudView, type HudViewName, hudQuestions } from './hudQuestions';
import type { MainUI } from './MainUI';

/**
 * The base of the HUD's parts, each of which has one subject. They listen until the logout and not only while the HUD
 * is shown, since changes during a battle have to show after it.
 */
export abstract class HudPart {
  private readonly heard = new Subscriptions(this);
  private readonly views = new Map<HudViewName, HudView>();

  constructor(protected readonly hud: MainUI) {}

  /** Called when the HUD has come onto the stage. */
  active(): void {}

  /** Called when the HUD has left the stage. Stop animations here. */
  deActive(): void {}

  dispose(): void {
    this.heard.end();
    for (const view of this.views.values()) {
      view.removeFromParent();
      view.dispose?.();
    }
    this.views.clear();
  }

  /** Listens to one or several events on the bus, or to an event of `source`. */
  protected listen<Name extends BusEvent>(types: Name | readonly Name[], listener: ListenerOf<Name>): void;
  protected listen<Type extends string>(source: IEventDispatcher, type: Type, listener: ListenerOf<Type>): void;
  protected listen(...args: [string | readonly string[], Listener] | [IEventDispatcher, string, Listener]): void {
    const [source, types, listener] = args.length === 2 ? [GameDispatcher.getInstance(), ...args] : args;
    for (const type of typeof types === 'string' ? [types] : types) this.heard.add(source, type, listener);
  }

  protected onTap(part: DisplayObject, listener: Listener): void {
    this.listen(part, EngineTouchEvent.TOUCH_TAP, listener);
  }

  /** Adds another feature's view to `holder`, or removes it. Returns null if the feature has no view. */
  protected showView(name: HudViewName, holder: DisplayObject, shown = true): HudView | null {
    const view = this.views.get(name) ?? (shown ? hudQuestions.makeView[name]?.() : null);
    if (!view) return null;
    this.views.set(name, view);
    if (!shown) view.removeFromParent();
    else if (!view.parent) holder.addChild(view);
    return view;
  }
}

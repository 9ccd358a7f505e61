import type { BusEvent } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { IEventDispatcher, Listener, ListenerOf } from '#engine/events/IEventDispatcher';
import { Subscriptions } from '#engine/events/Subscriptions';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { type HudView, type HudViewName, hudQuestions } from './hudQuestions';
import type { MainUI } from './MainUI';

/** One subject of the HUD. It listens until logout, since what happens during a battle has to show after it. */
export abstract class HudPart {
  private readonly heard = new Subscriptions(this);
  private readonly views = new Map<HudViewName, HudView>();

  constructor(protected readonly hud: MainUI) {}

  /** The HUD has come onto the stage. */
  active(): void {}

  /** It has left the stage: the place to stop what moves. */
  deActive(): void {}

  dispose(): void {
    this.heard.end();
    for (const view of this.views.values()) {
      view.removeFromParent();
      view.dispose?.();
    }
    this.views.clear();
  }

  /** Listens on the bus, to one event or to several, or on the source that is named. */
  protected listen<Name extends BusEvent>(types: Name | readonly Name[], listener: ListenerOf<Name>): void;
  protected listen<Type extends string>(source: IEventDispatcher, type: Type, listener: ListenerOf<Type>): void;
  protected listen(...args: [string | readonly string[], Listener] | [IEventDispatcher, string, Listener]): void {
    const [source, types, listener] = args.length === 2 ? [GameDispatcher.getInstance(), ...args] : args;
    for (const type of typeof types === 'string' ? [types] : types) this.heard.add(source, type, listener);
  }

  protected onTap(part: DisplayObject, listener: Listener): void {
    this.listen(part, EngineTouchEvent.TOUCH_TAP, listener);
  }

  /** Hangs another feature's view into a holder, or takes it off; null while that feature has none to show. */
  protected showView(name: HudViewName, holder: DisplayObject, shown = true): HudView | null {
    const view = this.views.get(name) ?? (shown ? hudQuestions.makeView[name]?.() : null);
    if (!view) return null;
    this.views.set(name, view);
    if (!shown) view.removeFromParent();
    else if (!view.parent) holder.addChild(view);
    return view;
  }
}

// This file never runs. Each statement is a mistake that the compiler has to find. If it finds one no longer, it
// reports that `@ts-expect-error` was not needed.
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { Subscriptions } from '#engine/events/Subscriptions';
import { SalesView } from '#items/sales/SalesView';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { registerWindow } from '#ui/window/windows';

const takesText = (_: LumEvent<string>) => {};

// @ts-expect-error: no such event
GameDispatcher.send('OPEN_BAG_VEIW');
// @ts-expect-error: other data than it carries
GameDispatcher.send(EventName.USE_PROP_BY_ID, 'seven');
// @ts-expect-error: its data is missing
GameDispatcher.send(EventName.USE_PROP_BY_ID);
// @ts-expect-error: a controller's listener takes other data
Controller.getInstance().addEventListener(EventName.USE_PROP_BY_ID, takesText);
// @ts-expect-error: a listener that ends with its owner takes other data
new Subscriptions(null).add(GameDispatcher.getInstance(), EventName.USE_PROP_BY_ID, takesText);
// @ts-expect-error: no such window
PopPanelManager.creatPanel('bag.BagVeiw');
// @ts-expect-error: the name says which class it is
PopPanelManager.creatPanel<SalesView>('bag.BagView');
// @ts-expect-error: another class than was declared
registerWindow('bag.BagView', SalesView);

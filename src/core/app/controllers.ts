import type { Controller } from '../bus/Controller';

type ControllerClass = (new () => Controller) & { getInstance(): Controller };

const registered = new Set<ControllerClass>();

/**
 * Registers a feature's controller. It is created with the client, and called at each start of the game and at each
 * logout.
 */
export function registerController(Class: ControllerClass): void {
  registered.add(Class);
}

/** All controllers, in the order in which they were registered. */
export function controllerClasses(): Iterable<ControllerClass> {
  return registered;
}

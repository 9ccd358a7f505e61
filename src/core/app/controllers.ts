import type { Controller } from '../bus/Controller';

type ControllerClass = (new () => Controller) & { getInstance(): Controller };

const registered = new Set<ControllerClass>();

/** Brings a feature's controller: it starts with the client, and hears of each start of the game and each way out. */
export function registerController(Class: ControllerClass): void {
  registered.add(Class);
}

/** All controllers, in the order in which their features were found. */
export function controllerClasses(): Iterable<ControllerClass> {
  return registered;
}

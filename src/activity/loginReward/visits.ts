/*
 * Opens the login rewards' window by its icon.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'NewLoginAwardView', steps: ['icon:LOGINREWARD_ICON'] }] satisfies Visit[];

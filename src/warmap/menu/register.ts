/*
 * Gives the scene a function that fetches the menu when called.
 */
import { sceneParts } from '../scene/sceneParts';
import { MapGridMenuView } from './MapGridMenuView';

sceneParts.tileMenu = () => MapGridMenuView.getInstance();

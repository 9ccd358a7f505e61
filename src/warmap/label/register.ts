/*
 * Importing this module gives the scene its factory for tile labels.
 */
import { sceneParts } from '../scene/sceneParts';
import { MapGridLabelView } from './MapGridLabelView';

sceneParts.makeLabel = () => new MapGridLabelView();

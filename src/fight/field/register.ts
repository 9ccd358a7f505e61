/*
 * Importing this makes `fightQuestions.makeMap` return a new FightMap per call.
 */
import { fightQuestions } from '../data/fightQuestions';
import { FightMap } from './FightMap';

fightQuestions.makeMap = () => new FightMap();

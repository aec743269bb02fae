// AI of chests, cages and training dummies: only reacts to hits.
import { AIBase } from './AIBase';

export class AIWood extends AIBase {}

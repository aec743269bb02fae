// Chests, cages and dummies: they are struck and stand again.
import { AIBase } from './AIBase';

export class AIWood extends AIBase {}

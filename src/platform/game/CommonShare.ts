// Sharing on the common platform: as the base has it.
import { Share } from './Share';

export class CommonShare extends Share {}

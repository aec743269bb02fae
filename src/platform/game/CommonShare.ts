/*
 * Adds nothing to `Share`, so share requests end in `fail`.
 */
import { Share } from './Share';

export class CommonShare extends Share {}

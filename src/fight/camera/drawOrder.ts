// Who is drawn in front of whom on the field.
import { Define } from '../../core/Define';

/** For a node at this height: who stands lower on the screen stands nearer. */
export const zIndexAt = (y: number): number => Math.floor(Define.BATTLE_ROLE_MAX_INDEX - y);

/** In front of all fighters and their bars. */
export const HERO_BAR_ZINDEX = 2 * Define.BATTLE_ROLE_MAX_INDEX;

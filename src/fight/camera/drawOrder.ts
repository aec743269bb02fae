import { Define } from '../../core/Define';

/** Z-index of a node at this y: lower on the screen is closer. */
export const zIndexAt = (y: number): number => Math.floor(Define.BATTLE_ROLE_MAX_INDEX - y);

/** In front of all fighters and health bars. */
export const HERO_BAR_ZINDEX = 2 * Define.BATTLE_ROLE_MAX_INDEX;

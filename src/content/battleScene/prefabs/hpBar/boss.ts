import { bossHpBar } from '../../families/hpBar';

export default bossHpBar();

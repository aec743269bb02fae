import { BLOOD } from '../../families/colors';
import { ultCard } from '../../families/ult';

export default ultCard(BLOOD);

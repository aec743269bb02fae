// Makes every class that is found by text known, from all folders.
import '../activities/activities.names';
import '../adventure/adventure.names';
import '../base/base.names';
import '../fight/fight.names';
import '../data/data.names';
import '../items/items.names';
import '../platform/platform.names';
import '../ui/ui.names';
import './boot.names';

// Registers the classes of all folders that are looked up by name.
import '../activities/activities.names';
import '../adventure/adventure.names';
import '../base/base.names';
import '../fight/fight.names';
import '../data/data.names';
import '../items/items.names';
import '../platform/platform.names';
import '../ui/ui.names';
import './boot.names';

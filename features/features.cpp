#include "features.h"

#include "flashwin/flashwin.h"
#include "framework/featurelist.h"
#include "goldenslot/goldenslot.h"

/// The order counts: the first feature that answers to a name or a reward wins.
void addFeatures(FeatureList &features)
{
    features.add<GoldenSlot>();
    features.add<FlashWin>();
}

#include "features.h"

#include "features/slots/flashwin/flashwin.h"
#include "features/slots/goldenslot/goldenslot.h"
#include "framework/features/featurelist.h"

/// The order counts: the first feature that answers to a name or a reward wins.
void addFeatures(FeatureList &features)
{
    features.add<GoldenSlot>();
    features.add<FlashWin>();
}

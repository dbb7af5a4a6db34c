#include "stickerchain.h"

StickerDue nextDue(const CollectionObject &collection, int wildStickers, const StickersShown &shown)
{
    using Kind = StickerDue::Kind;
    using Status = CollectionObject::CollectionStatus;
    if (collection.collectableStickerPacks > 0 && !shown.packs)
        return {Kind::Pack, {}};
    for (const auto &set : collection.setOverviews) {
        if (set.status == SetMinimalObject::SetStatus::Collectable && !shown.sets.contains(set.slug))
            return {Kind::Set, set.slug};
    }
    if (collection.collectionStatus == Status::Collectable && !shown.album)
        return {Kind::Album, {}};
    const bool isDone = collection.collectionStatus == Status::Collected && collection.collectableStickerPacks == 0;
    if (isDone && !shown.nextRun && collection.run() != shown.lastRun)
        return {Kind::NextRun, {}};
    return {wildStickers > 0 && !shown.wildStickers ? Kind::WildStickers : Kind::Nothing, {}};
}

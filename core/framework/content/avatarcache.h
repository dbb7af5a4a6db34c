#pragma once

#include "recordcache.h"
#include "records/avatardata.h"

/// The names, pictures and cosmetics of other players.
class AvatarCache : public RecordCache<AvatarData>
{
public:
    using RecordCache::RecordCache;
    /// Details that came another way.
    void addOrReplace(const AvatarData &avatar);

protected:
    QCoro::Task<Map> fetch(QStringList ids) override;

private:
    AvatarData withFullAddress(AvatarData avatar) const;
};

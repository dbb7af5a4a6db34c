// Apart from the reader, which the fuzzer runs alone.
#include "racemessage.h"

#include "app/player/format.h"

QString RacePlayer::scoreText() const
{
    return Format::toChipString(progress);
}

QString RacePlayer::rewardText() const
{
    return Format::toChipString(reward);
}

QString RaceResult::rewardText() const
{
    return Format::toChipString(reward);
}

#include "chipladder.h"

#include "app/player/format.h"

QString LadderStep::targetText() const
{
    return Format::toChipString(target);
}

QString LadderStep::winText() const
{
    return Format::toChipString(win);
}

QString LadderStep::targetShort() const
{
    return Format::toChipString(target, Format::Short);
}

QString LadderStep::winShort() const
{
    return Format::toChipString(win, Format::Short);
}

QString StageUp::targetText() const
{
    return Format::toChipString(target);
}

QString StageUp::nextText() const
{
    return Format::toChipString(nextTarget);
}

int ChipLadder::activeIndex(const QList<LadderStep> &steps)
{
    const auto active = std::ranges::find(steps, LadderStep::State::Active, &LadderStep::state);
    return active == steps.end() ? 0 : int(active - steps.begin());
}

QList<LadderStep> ChipLadder::sectionOf(const QList<LadderStep> &steps, int count)
{
    // The player sees more of what lies ahead than of what is done.
    const auto first
        = std::clamp<qsizetype>(activeIndex(steps) - count * 2 / 3, 0, std::max<qsizetype>(0, steps.size() - count));
    return steps.mid(first, count);
}

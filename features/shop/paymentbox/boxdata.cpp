#include "boxdata.h"

#include "app/player/format.h"
#include "foundation/log.h"

using namespace Qt::StringLiterals;

std::optional<int> BoxData::index() const
{
    if (!type.contains(u'_'))
        return {};
    return type.section(u'_', 1, 1).toInt(); // 0 for what is no number
}

bool BoxData::isValid() const
{
    static const QStringList known{u"open"_s, u"active"_s, u"collectable"_s, u"collected"_s, u"closed"_s};
    return index() && known.contains(status);
}

QStringList BoxData::lines() const
{
    QStringList lines;
    for (const auto &entry : info) {
        auto line = entry.at(0).toText();
        bool isNumber = false;
        const auto amount = line.section(u' ', 0, 0).toLongLong(&isNumber);
        if (isNumber && line.contains(u"Chips"))
            line = Format::toChipString(amount, Format::Short) + u' ' + line.section(u' ', 1, 1);
        if (!line.isEmpty())
            lines += line;
    }
    return lines;
}

static QList<BoxData> sortedBoxes(QList<BoxData> boxes)
{
    boxes.removeIf([](const BoxData &box) {
        if (!box.isValid())
            Log::error(u"The box \"%1\" has no known type and status: %2"_s.arg(box.type, box.status), "paymentbox");
        return !box.isValid();
    });
    std::ranges::stable_sort(boxes, {}, &BoxData::order);
    return boxes;
}

PaymentBoxData PaymentBoxData::sorted() const
{
    return {isFeatureEnabled, sortedBoxes(active), sortedBoxes(open)};
}

QList<BoxData> PaymentBoxData::boxes() const
{
    if (active.isEmpty())
        return {};
    auto waiting = open;
    std::ranges::stable_partition(waiting, &BoxData::isXMasBox);
    return active + waiting;
}

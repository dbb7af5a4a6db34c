#include "losses.h"

#include "foundation/records.h"
#include "player.h"

#include <QRegularExpression>

using namespace Qt::StringLiterals;

namespace Backend {

QByteArray Losses::stateOf(const Player &player)
{
    static const QRegularExpression moment(uR"(\b1[5-9]\d{8}(\d{3})?\b)"_s);
    static const QRegularExpression carts(uR"("carts":\[.*?\],"answers")"_s);
    auto state = QString::fromUtf8(Records::write(player).toJson() + player.shelf.toText(true));
    return state.remove(moment).remove(carts).toUtf8();
}

Losses::Finding Losses::look(const Player &player, const QString &path, const QString &body, const QByteArray &before)
{
    const auto request = path + u' ' + body;
    const bool isReading = path.section(u'/', -1).startsWith(u"get"); // what goes on by itself is noted then
    const bool isDeed = !isReading && stateOf(player) != before;
    if (request == m_lost)
        return {.isTwice = isDeed};
    m_lost.clear();
    if (!isDeed || m_paths.contains(path))
        return {};
    m_paths += path;
    m_lost = request;
    return {.losesAnswer = true};
}

} // namespace Backend

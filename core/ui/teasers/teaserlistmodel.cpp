#include "teaserlistmodel.h"

#include "foundation/log.h"
#include "framework/features/featurelist.h"
#include "framework/scenes/scenesmanager.h"

using namespace Qt::StringLiterals;

static bool isSameTile(const Teaser &one, const Teaser &other)
{
    return one.feature == other.feature && one.view == other.view && one.parameters == other.parameters;
}

void TeaserListModel::setType(Teaser::Type type)
{
    if (std::exchange(m_type, type) == type)
        return;
    update();
    Q_EMIT typeChanged();
}

void TeaserListModel::setNewsFirst(bool newsFirst)
{
    if (std::exchange(m_newsFirst, newsFirst) == newsFirst)
        return;
    update();
    Q_EMIT newsFirstChanged();
}

void TeaserListModel::componentComplete()
{
    m_manager = &App::of(qmlEngine(this)).get<TeaserManager>();
    connect(m_manager, &TeaserManager::changed, this, &TeaserListModel::update);
    update();
}

void TeaserListModel::drop(int row)
{
    report(m_teasers[row]);
    update();
}

void TeaserListModel::report(const Teaser &teaser)
{
    const auto type = QString::fromLatin1(QMetaEnum::fromType<Teaser::Type>().valueToKey(int(m_type)));
    Log::error(u"%1 Teaser loaded with errors. %2"_s.arg(type, teaser.view), "teasersystem");
    m_broken += teaser.view;
}

void TeaserListModel::update()
{
    if (!m_manager)
        return;
    auto teasers = m_manager->teasers(m_type);
    for (const auto &teaser : std::as_const(teasers)) {
        if (!m_broken.contains(teaser.view) && ScenesManager::viewAt(teaser.view).isEmpty())
            report(teaser);
    }
    teasers.removeIf([this](const Teaser &teaser) { return m_broken.contains(teaser.view); });
    if (m_newsFirst) {
        const auto &features = App::of(qmlEngine(this)).get<FeatureList>();
        std::stable_partition(teasers.begin(), teasers.end(), [&](const Teaser &teaser) {
            const auto *feature = features.find(teaser.feature);
            return feature && feature->hasNotification();
        });
    }
    const int count = int(teasers.size());
    if (std::exchange(m_count, count) != count)
        Q_EMIT countChanged();
    show(teasers);
}

void TeaserListModel::show(const QList<Teaser> &teasers)
{
    const auto indexOf = [](const QList<Teaser> &list, const Teaser &teaser, int from = 0) {
        const auto same = std::find_if(list.begin() + from, list.end(),
                                       [&](const Teaser &other) { return isSameTile(other, teaser); });
        return same == list.end() ? -1 : int(same - list.begin());
    };
    for (int row = int(m_teasers.size()) - 1; row >= 0; --row) {
        if (indexOf(teasers, m_teasers[row]) < 0)
            remove(row);
    }
    for (int row = 0; row < teasers.size(); ++row) {
        const int known = indexOf(m_teasers, teasers[row], row);
        if (known < 0) {
            beginInsertRows({}, row, row);
            m_teasers.insert(row, teasers[row]);
            endInsertRows();
        } else if (known != row) {
            beginMoveRows({}, known, known, {}, row);
            m_teasers.move(known, row);
            endMoveRows();
        }
        if (std::exchange(m_teasers[row], teasers[row]) != teasers[row])
            Q_EMIT dataChanged(index(row), index(row));
    }
    while (m_teasers.size() > teasers.size()) // a twin is gone
        remove(int(m_teasers.size()) - 1);
}

void TeaserListModel::remove(int row)
{
    beginRemoveRows({}, row, row);
    m_teasers.removeAt(row);
    endRemoveRows();
}

int TeaserListModel::rowCount(const QModelIndex &parent) const
{
    return parent.isValid() ? 0 : int(m_teasers.size());
}

QVariant TeaserListModel::data(const QModelIndex &index, int role) const
{
    if (!checkIndex(index, CheckIndexOption::IndexIsValid))
        return {};
    const auto &teaser = m_teasers[index.row()];
    switch (role) {
    case TeaserRole:
        return QVariant::fromValue(teaser);
    case TileRole:
        return ScenesManager::viewAt(teaser.view);
    default:
        return {};
    }
}

QHash<int, QByteArray> TeaserListModel::roleNames() const
{
    return {{TeaserRole, "teaser"}, {TileRole, "tile"}};
}

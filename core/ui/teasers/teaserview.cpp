#include "teaserview.h"

#include "foundation/log.h"
#include "framework/features/featurelist.h"
#include "framework/features/teaseractions.h"
#include "framework/scenes/basescenes.h"

using namespace Qt::StringLiterals;

TeaserView::TeaserView(QQuickItem *parent) : TapPlate(parent)
{
    connect(this, &TapPlate::tapped, this, &TeaserView::answerTap);
}

void TeaserView::componentComplete()
{
    m_feature = App::of(qmlEngine(this)).get<FeatureList>().find(m_teaser.feature);
    m_locked = m_feature && !m_feature->isUnlocked();
    if (m_feature)
        connect(m_feature, &BaseFeature::updated, this, &TeaserView::followFeature);
    TapPlate::componentComplete();
    Q_EMIT teaserChanged();
    Q_EMIT lockChanged();
}

void TeaserView::setTeaser(const Teaser &teaser)
{
    m_teaser = teaser;
    Q_EMIT teaserChanged();
}

/// While an event changes it is neither locked nor to be opened.
void TeaserView::followFeature()
{
    if (m_feature->isStarting())
        return;
    const bool locked = !m_feature->isUnlocked();
    if (std::exchange(m_locked, locked) != locked) {
        Q_EMIT lockChanged();
        if (!locked)
            Q_EMIT unlocked();
    }
    if (std::exchange(m_tapWaits, false) && m_feature->isActive())
        answerTap();
}

void TeaserView::leaveTrace(const QString &message) const
{
    Log::breadcrumb(message, Json::object({{"Feature-Name", m_teaser.feature}}));
}

void TeaserView::answerTap()
{
    m_tapWaits = m_feature && m_feature->isStarting();
    if (m_tapWaits)
        return;
    const auto &app = App::of(qmlEngine(this));
    const auto type = QString::fromLatin1(QMetaEnum::fromType<Teaser::Type>().valueToKey(int(m_teaser.type)));
    QList<Json::Member> details{{"Feature-Type", type}, {"Feature-Name", m_teaser.feature}};
    if (!m_action.isEmpty()) {
        if (m_locked && !m_actionWhileLocked)
            return;
        details.emplaceBack("Teaser-Action", m_action);
        for (int i = 0; i < 3; ++i)
            details.emplaceBack("Teaser-Param" + QByteArray::number(i + 1), m_parameters.value(i));
        Log::breadcrumb(u"Teaser clicked with action"_s, Json::object(details));
        app.get<TeaserActions>().run(m_action, m_parameters);
        return;
    }
    Log::breadcrumb(u"Teaser clicked"_s, Json::object(details));
    if (const auto &base = app.get<BaseScenes>(); base.state() == BaseScenes::State::Playing)
        Q_EMIT clickedInPlayScene();
    else if (base.isLobbyActive())
        Q_EMIT clickedInLobbyScene();
    Q_EMIT clicked();
}

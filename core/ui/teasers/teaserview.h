#pragma once

#include "framework/features/feature.h"
#include "ui/buttons/tapplate.h"

/// The root of every teaser's tile: knows its feature, and what a tap does. How it looks is told in QML.
class TeaserView : public TapPlate
{
    Q_OBJECT
    QML_ELEMENT
    /// Set by the list that shows it.
    Q_PROPERTY(Teaser teaser READ teaser WRITE setTeaser NOTIFY teaserChanged)
    /// Null for teasers that the backend makes up itself.
    Q_PROPERTY(BaseFeature *feature READ feature NOTIFY teaserChanged)
    /// One of TeaserActions, with its parameters. Without one the signals below tell of a tap.
    Q_PROPERTY(QString teaserAction MEMBER m_action NOTIFY actionChanged)
    Q_PROPERTY(QStringList parameters MEMBER m_parameters NOTIFY actionChanged)
    /// The player's level is too low for the feature. The action then waits, unless it is allowed to run.
    Q_PROPERTY(bool locked READ isLocked NOTIFY lockChanged)
    Q_PROPERTY(bool actionWhileLocked MEMBER m_actionWhileLocked NOTIFY actionChanged)

public:
    explicit TeaserView(QQuickItem *parent = nullptr);

    Teaser teaser() const { return m_teaser; }
    void setTeaser(const Teaser &teaser);
    BaseFeature *feature() const { return m_feature; }
    bool isLocked() const { return m_locked; }

    /// For the crash reporter: what the player did, with the name of the feature.
    Q_INVOKABLE void leaveTrace(const QString &message) const;

Q_SIGNALS:
    void teaserChanged();
    void actionChanged();
    void lockChanged();
    /// Once, when the player reaches the level.
    void unlocked();
    void clickedInLobbyScene();
    void clickedInPlayScene();
    void clicked();

protected:
    void componentComplete() override;

private:
    void answerTap();
    void followFeature();

    Teaser m_teaser;
    QPointer<BaseFeature> m_feature;
    QString m_action;
    QStringList m_parameters;
    bool m_actionWhileLocked = false;
    bool m_locked = false;
    bool m_tapWaits = false;
};

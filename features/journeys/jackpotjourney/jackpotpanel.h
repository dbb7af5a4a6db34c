#pragma once

#include "app/app.h"
#include "features/journeys/mapkit/maplayout.h"
#include "features/journeys/mapkit/mappath.h"
#include "jackpotdata.h"

#include <QQmlParserStatus>

class JackpotJourney;

/// A stop of the chart in its place.
struct JackpotStop {
    Q_GADGET
    QML_VALUE_TYPE(jackpotStop)
    Q_PROPERTY(int number MEMBER number)
    Q_PROPERTY(QPointF place MEMBER place)
    Q_PROPERTY(JackpotNode node MEMBER node)
public:
    int number = 0;
    QPointF place;
    JackpotNode node;
    bool operator==(const JackpotStop &) const = default;
};

/// What the panel beside a game shows of the journey, and where the player is in it.
class JackpotPanel : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(JackpotPanel::View view READ view NOTIFY changed)
    Q_PROPERTY(JackpotNode node READ node NOTIFY changed)
    Q_PROPERTY(QList<JackpotTask> tasks READ tasks NOTIFY changed)
    /// The game of these tasks isn't the one that runs, and there is still something to do.
    Q_PROPERTY(bool startable READ isStartable NOTIFY changed)
    Q_PROPERTY(QSizeF size READ size NOTIFY mapChanged)
    Q_PROPERTY(QUrl ground READ ground NOTIFY mapChanged)
    Q_PROPERTY(QList<JackpotStop> stops MEMBER m_stops NOTIFY changed)
    Q_PROPERTY(QList<MapPath> paths MEMBER m_paths NOTIFY changed)

public:
    enum class View { Unset, StartView, MapView, TaskView, MilestoneView };
    Q_ENUM(View)

    using QObject::QObject;

    View view() const { return m_view; }
    const JackpotNode &node() const { return m_node; }
    const QList<JackpotTask> &tasks() const { return m_tasks; }
    bool isStartable() const;
    QSizeF size() const { return m_layout.size; }
    QUrl ground() const { return m_bundle ? MapLayout::urlOf(*m_bundle, QStringLiteral("bg.webp")) : QUrl(); }

    /// The panel opens: on the tasks of the game that runs, if it has any.
    Q_INVOKABLE void activate();
    Q_INVOKABLE void select(int number);
    Q_INVOKABLE void showMap();
    /// The stop's game or video.
    Q_INVOKABLE void startTask();

    void classBegin() override { }
    void componentComplete() override;

Q_SIGNALS:
    void changed();
    void mapChanged();
    void treasureWanted();

private:
    App &app() const;
    JackpotJourney &journey() const;
    void follow();
    void layOut();
    void setView(View view);
    QCoro::Task<> loadMap(QString slug);
    QCoro::Task<> openTasks(int number);
    QCoro::Task<> watchVideo();
    void progress(int task, int percent);

    View m_view = View::Unset;
    JackpotNode m_node;
    QList<JackpotTask> m_tasks;
    int m_wanted = 0; // the stop whose tasks the player asked for last
    int m_questions = 0; // only the answer to the last one counts
    QString m_map;
    BundleLease m_bundle;
    MapLayout m_layout;
    QList<JackpotStop> m_stops;
    QList<MapPath> m_paths;
    Scope m_scope; // last: what waits in it uses the rest
};

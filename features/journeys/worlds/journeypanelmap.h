#pragma once

#include "chapter/chaptermap.h"

#include <QQmlParserStatus>

/// The map of the chapter that the player is in, for a view that outlives the chapter.
class JourneyPanelMap : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    /// Null until it is there, and when it can't be had.
    Q_PROPERTY(ChapterMap *map READ map NOTIFY changed)
    Q_PROPERTY(bool loading READ isLoading NOTIFY changed)

public:
    using QObject::QObject;

    ChapterMap *map() const { return m_map.get(); }
    bool isLoading() const { return m_loading; }

    void classBegin() override { }
    void componentComplete() override;

Q_SIGNALS:
    void changed();

private:
    void follow();
    QCoro::Task<> load(Scope &scope);

    std::shared_ptr<ChapterMap> m_map;
    QString m_place;
    bool m_loading = false;
    std::unique_ptr<Scope> m_scope;
};

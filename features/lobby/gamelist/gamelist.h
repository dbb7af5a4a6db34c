#pragma once

#include "cellwindow.h"

#include "app/app.h"

#include <QQmlParserStatus>
#include <QSizeF>
#include <QTimer>

/// The games of a list that are in view, and where they stand.
///
/// The view tells where it is. When something changes before that place, everything behind it keeps its place: the
/// beginning of the list moves instead.
class GameList : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(GameList::Arrangement arrangement MEMBER m_arrangement NOTIFY arrangementChanged)
    Q_PROPERTY(QList<GamesCategory> categories READ categories WRITE setCategories NOTIFY categoriesChanged)
    /// The view: its size along the list and across it, and how far it is scrolled.
    Q_PROPERTY(qreal extent MEMBER m_extent WRITE setExtent NOTIFY viewChanged)
    Q_PROPERTY(qreal across MEMBER m_across WRITE setAcross NOTIFY viewChanged)
    Q_PROPERTY(qreal position MEMBER m_position WRITE setPosition NOTIFY viewChanged)
    /// Until a moment after the last change of the position.
    Q_PROPERTY(bool moving READ isMoving NOTIFY movingChanged)
    /// Long categories show only their first games until they are opened.
    Q_PROPERTY(bool closes MEMBER m_closes NOTIFY arrangementChanged)
    /// Only for blocks: each has its title.
    Q_PROPERTY(bool titles MEMBER m_titles NOTIFY arrangementChanged)
    /// Only for blocks: icons are at least that wide, unless there are to be so many a row.
    Q_PROPERTY(qreal leastIcon MEMBER m_leastIcon WRITE setLeastIcon NOTIFY viewChanged)
    /// How many stand side by side across the list.
    Q_PROPERTY(int perRow READ perRow WRITE setPerRow NOTIFY laidOut)

    Q_PROPERTY(qreal origin READ origin NOTIFY laidOut)
    Q_PROPERTY(qreal length READ length NOTIFY laidOut)
    Q_PROPERTY(QSizeF icon READ icon NOTIFY laidOut)
    /// Icons are wide ones.
    Q_PROPERTY(bool wide READ isWide NOTIFY laidOut)
    Q_PROPERTY(CellWindow *headers READ headers CONSTANT)
    Q_PROPERTY(CellWindow *icons READ icons CONSTANT)
    Q_PROPERTY(CellWindow *towers READ towers CONSTANT)
    Q_PROPERTY(CellWindow *toggles READ toggles CONSTANT)

public:
    enum class Arrangement { Row, Blocks };
    Q_ENUM(Arrangement)

    explicit GameList(QObject *parent = nullptr);

    QList<GamesCategory> categories() const { return m_categories; }
    void setCategories(const QList<GamesCategory> &categories);
    void setExtent(qreal extent);
    void setAcross(qreal across);
    void setPosition(qreal position);
    bool isMoving() const { return m_moving; }
    void setLeastIcon(qreal width);
    int perRow() const { return m_perRow; }
    void setPerRow(int count);

    qreal origin() const { return m_origin; }
    qreal length() const { return m_length; }
    QSizeF icon() const { return m_icon; }
    bool isWide() const { return m_wide; }
    CellWindow *headers() { return &m_windows[GameListLayout::Cell::Header]; }
    CellWindow *icons() { return &m_windows[GameListLayout::Cell::Icons]; }
    CellWindow *towers() { return &m_windows[GameListLayout::Cell::Tower]; }
    CellWindow *toggles() { return &m_windows[GameListLayout::Cell::Toggle]; }

    /// Opens a category or closes it again.
    Q_INVOKABLE void toggle(const QString &category);
    Q_INVOKABLE void closeAll();
    /// Where a category begins; not a number when the list doesn't have it.
    Q_INVOKABLE qreal positionOf(const QString &category) const;

Q_SIGNALS:
    void arrangementChanged();
    void categoriesChanged();
    void viewChanged();
    void movingChanged();
    void laidOut();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    using Cell = GameListLayout::Cell;
    void layOut();
    QList<Cell> cells();
    std::optional<qreal> shiftTo(const QList<Cell> &cells) const;
    void updateWindows();

    App *m_app = nullptr;
    Arrangement m_arrangement = Arrangement::Row;
    bool m_closes = true;
    bool m_titles = true;
    QList<GamesCategory> m_categories;
    QSet<QString> m_sorted; // categories that have the same games as before, in whatever order
    QSet<QString> m_open;
    QList<Cell> m_cells;
    std::array<CellWindow, Cell::kinds> m_windows;
    bool m_updating = false;
    qreal m_extent = 0;
    qreal m_across = 0;
    qreal m_position = 0;
    QTimer m_rest;
    bool m_moving = false;
    qreal m_leastIcon = 210;
    int m_fixedPerRow = 0;
    int m_perRow = 1;
    QSizeF m_icon;
    bool m_wide = false;
    qreal m_origin = 0;
    qreal m_length = 0;
};

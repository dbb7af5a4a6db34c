#pragma once

#include "app/app.h"
#include "framework/games/game.h"

#include <QQmlParserStatus>

/// A game by its name, in capitals.
struct SearchEntry {
    explicit SearchEntry(const Game &game);

    QString slug;
    QString name;
    QString plainName; // as who has no accents on his keyboard types it
};
/// The entries whose name has the text in it, in their order.
QStringList matching(const QList<SearchEntry> &entries, const QString &text);

/// Finds games by name while the player types: alphabetically, or as the casino recommends them.
class GameSearch : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(QString text READ text WRITE setText NOTIFY found)
    /// The order as the backend has it; the next letter brings the alphabet back.
    Q_PROPERTY(bool isRecommended READ isRecommended NOTIFY found)
    /// As one category, for the list that shows them.
    Q_PROPERTY(QList<GamesCategory> results READ results NOTIFY found)
    Q_PROPERTY(bool isEmpty READ isEmpty NOTIFY found)

public:
    using QObject::QObject;

    QString text() const { return m_text; }
    void setText(const QString &text);
    bool isRecommended() const { return m_recommended; }
    QList<GamesCategory> results() const { return {{QStringLiteral("search"), m_found, {}}}; }
    bool isEmpty() const { return m_found.isEmpty(); }

    Q_INVOKABLE void recommend();

Q_SIGNALS:
    void found();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    void load();
    void search();

    QList<SearchEntry> m_byOrder;
    QList<SearchEntry> m_byName;
    QString m_text;
    QStringList m_found;
    bool m_recommended = false;
};

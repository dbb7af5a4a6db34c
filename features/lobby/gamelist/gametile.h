#pragma once

#include "gameicons.h"
#include "ui/buttons/tapplate.h"

/// The part of a game's icon that decides: what it shows now, and where taps and long presses go.
class GameTile : public TapPlate
{
    Q_OBJECT
    QML_ELEMENT
    /// Its slug.
    Q_PROPERTY(QString game READ game WRITE setGame NOTIFY gameChanged)
    Q_PROPERTY(QString category READ category WRITE setCategory NOTIFY gameChanged)
    /// A tap starts the game unless the player's level or status is too low: no feature has a say.
    Q_PROPERTY(bool plain MEMBER m_plain NOTIFY gameChanged)
    Q_PROPERTY(GameIconInfo info READ info NOTIFY infoChanged)

public:
    explicit GameTile(QQuickItem *parent = nullptr);

    QString game() const { return m_game; }
    void setGame(const QString &game);
    QString category() const { return m_category; }
    void setCategory(const QString &category);
    GameIconInfo info() const { return m_info; }

Q_SIGNALS:
    void gameChanged();
    void infoChanged();

protected:
    void componentComplete() override;

private:
    void update();
    void hold();

    GameIcons *m_icons = nullptr;
    QString m_game;
    QString m_category;
    GameIconInfo m_info;
    bool m_plain = false;
};

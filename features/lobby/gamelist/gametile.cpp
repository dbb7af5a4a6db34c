#include "gametile.h"

GameTile::GameTile(QQuickItem *parent) : TapPlate(parent)
{
    connect(this, &TapPlate::holdDown, this, &GameTile::hold);
    connect(this, &TapPlate::tapped, this,
            [this] { m_plain ? m_icons->tapPlainly(m_game) : m_icons->tap(m_game, m_category); });
}

void GameTile::componentComplete()
{
    TapPlate::componentComplete();
    m_icons = &App::of(qmlEngine(this)).get<GameIcons>();
    connect(m_icons, &GameIcons::changed, this, [this](const QString &game) {
        if (game.isEmpty() || game == m_game)
            update();
    });
    update();
}

void GameTile::setGame(const QString &game)
{
    if (std::exchange(m_game, game) == game)
        return;
    Q_EMIT gameChanged();
    update();
}

void GameTile::setCategory(const QString &category)
{
    if (std::exchange(m_category, category) == category)
        return;
    Q_EMIT gameChanged();
    update();
}

void GameTile::update()
{
    if (!m_icons || m_game.isEmpty())
        return;
    auto info = m_icons->info(m_game, m_category);
    if (info == m_info)
        return;
    m_info = std::move(info);
    Q_EMIT infoChanged();
}

void GameTile::hold()
{
    ungrabMouse();
    m_icons->hold(m_game);
}

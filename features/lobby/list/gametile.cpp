#include "gametile.h"

using namespace std::chrono_literals;

GameTile::GameTile(QQuickItem *parent) : TapPlate(parent)
{
    m_patience.setSingleShot(true);
    m_patience.setInterval(500ms);
    connect(&m_patience, &QTimer::timeout, this, &GameTile::hold);
    connect(this, &TapPlate::touched, &m_patience, qOverload<>(&QTimer::start));
    connect(this, &TapPlate::released, &m_patience, &QTimer::stop);
    connect(this, &TapPlate::canceled, &m_patience, &QTimer::stop);
    connect(this, &TapPlate::tapped, this, [this] { m_icons->tap(m_game, m_category); });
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

/// The finger still rests on it: letting go is no tap any more.
void GameTile::hold()
{
    ungrabMouse();
    m_icons->hold(m_game);
}

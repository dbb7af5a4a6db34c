#pragma once

#include "app/app.h"

/// Opens the album's screens above whatever is open, and lets all of them be heard.
class StickerScenes : public QObject
{
    Q_OBJECT
    APP_SINGLETON(StickerScenes)

public:
    explicit StickerScenes(App &app) : m_app(app) { }

    /// By the end of its address, such as "starshop".
    Q_INVOKABLE void open(const QString &scene, const QVariantMap &parameter = {});
    /// Plays the sound with which this screen opens; some have their own, or none.
    void greet(const QString &address) const;
    Q_INVOKABLE void playOpenSound() const { play(QStringLiteral("appear")); }
    Q_INVOKABLE void playCloseSound() const { play(QStringLiteral("whoosh")); }

private:
    void play(const QString &sound) const;

    App &m_app;
};

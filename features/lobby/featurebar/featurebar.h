#pragma once

#include "framework/features/feature.h"

/// The way to the screen with all features, and whether any of them has news.
class FeatureBar : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(FeatureBar)
    Q_PROPERTY(bool hasNews MEMBER m_hasNews NOTIFY hasNewsChanged)
    /// A feature that this casino has opens at a higher level.
    Q_PROPERTY(bool awaitsLevel READ awaitsLevel NOTIFY updated)
    /// The order that the player chose; it lasts while they visit a feature.
    Q_PROPERTY(bool newsFirst MEMBER m_newsFirst NOTIFY newsFirstChanged)
    /// How far they have scrolled: each visit goes on there.
    Q_PROPERTY(qreal place MEMBER m_place NOTIFY placeChanged)

public:
    explicit FeatureBar(App &app);

    void openMainScene(const QStringList &parameters = {}) override;
    /// By the button in the bar of the lobby or of a game.
    Q_INVOKABLE void openFromBar();
    bool awaitsLevel() const;

Q_SIGNALS:
    void hasNewsChanged();
    void newsFirstChanged();
    void placeChanged();

private:
    void lookSoon();
    void lookForNews();

    bool m_looksSoon = false;
    bool m_hasNews = false;
    bool m_newsFirst = false;
    qreal m_place = 0;
};

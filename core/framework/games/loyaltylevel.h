#pragma once

#include "app/app.h"

/// The player's loyalty level, from 0 to 8, which opens some games.
class LoyaltyLevel : public QObject
{
    Q_OBJECT
public:
    explicit LoyaltyLevel(App &app);

    int level() const { return m_level; }
    void setLevel(int level);

    /// Art address of the level's gem.
    static QString picture(int level);
    /// Key of its name in the texts.
    static QString nameKey(int level);

Q_SIGNALS:
    void changed();

private:
    int m_level = 0;
};

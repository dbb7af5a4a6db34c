#pragma once

#include "foundation/json.h"

/// What config/features.json fixes of each feature, and the order of their teasers.
struct FeatureSettings {
    QString titleKey;
    int activateLevel = 0; // it works from this level on
    int unlockLevel = 0; // and is open to the player from this one
    bool showTeaserAtOnce = false; // also while the player's level is too low

    static FeatureSettings of(const QString &feature);
    static Json teaserOrder();
    /// The slots of the bars by name, in the order in which they choose.
    static Json barTeaser();
    /// The rows of the lobby by the player's level, the highest first.
    static Json lobbyCategories();
    /// The scene that a feature gives in the place of the lobby, where the backend asks for it by that name.
    static QString lobby(const QString &name);
    /// "commands" of links that lead into a feature, each with its name and what it opens there, and the "layers" that
    /// links may name: features by the words of the backend.
    static Json links();
    /// What may stand on the icons of games, in the order in which it counts.
    static QStringList gameBadges();
};

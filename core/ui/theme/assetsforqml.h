#pragma once

#include "app/app.h"
#include "assets/assetmanager.h"

/// Assets lie below the app and QML: here QML gets to know them.
struct AssetManagerForQml {
    Q_GADGET
    QML_FOREIGN(AssetManager)
    QML_NAMED_ELEMENT(AssetManager)
    QML_SINGLETON
public:
    static AssetManager *create(QQmlEngine *engine, QJSEngine *)
    {
        auto &assets = App::of(engine).get<AssetManager>();
        QJSEngine::setObjectOwnership(&assets, QJSEngine::CppOwnership);
        return &assets;
    }
};

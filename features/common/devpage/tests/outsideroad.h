#pragma once

#include "app/session/session.h"
#include "foundation/localstorage.h"
#include "framework/start/startup.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QFile>

/// A road that begins on the developer page's tab for outside services.
struct OutsideRoad : Road {
    explicit OutsideRoad(const RoadOptions &options = {}) : Road(options) { openTab(); }

    void openTab()
    {
        open("devpage/scenes/devpage");
        tap("Outside");
    }
    /// The steps end in a reload. The tab is open again then.
    void reloadBy(const std::function<void()> &steps)
    {
        const QPointer<App> before = &app();
        steps();
        waitUntil("the next run", [&] { return !before && get<StartUp>().isStarted(); });
        settle();
        openTab();
    }

    static QByteArray journal()
    {
        QFile file(LocalStorage::root() + QStringLiteral("/Reports/telemetry.jsonl"));
        return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
    }
    /// What that service was told, under this name or under any.
    static QList<Json> told(const char *service, const char *name = nullptr)
    {
        QList<Json> records;
        for (const auto &line : journal().split('\n')) {
            const auto record = Json::parse(line);
            if (record["service"] == Json(service) && (!name || record["name"] == Json(name)))
                records += record;
        }
        return records;
    }
};

#pragma once

// Only headers of libraries: one of ours here would have everything compiled anew whenever it changes.
#include <QCoroTask>
#include <QDateTime>
#include <QElapsedTimer>
#include <QFile>
#include <QFutureWatcher>
#include <QHash>
#include <QLocale>
#include <QLoggingCategory>
#include <QMap>
#include <QMetaProperty>
#include <QObject>
#include <QPointer>
#include <QRandomGenerator>
#include <QSet>
#include <QTimer>
#include <QUrl>
#include <QVariant>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <ranges>

#ifdef QT_QUICK_LIB
#include <QAbstractListModel>
#include <QGuiApplication>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickWindow>
#include <QtQml/qqmlmoduleregistration.h>
#endif

#ifdef QT_TESTLIB_LIB
#include <QSignalSpy>
#include <QTemporaryDir>
#include <QTest>
#endif

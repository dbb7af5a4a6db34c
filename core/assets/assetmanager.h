#pragma once

#include "art/artpainter.h"

#include <QLocale>
#include <QMutex>
#include <QObject>
#include <QUrl>
#include <QVariantMap>

class App;

/// Finds pictures, sounds, colours and data by address for the active skin.
class AssetManager : public QObject
{
    Q_OBJECT
    /// The language of localised pictures.
    Q_PROPERTY(QLocale locale READ locale WRITE setLocale NOTIFY localeChanged)
    /// Of all packages that are under way, from 0 to 1; below 0 until there is enough to be worth showing.
    Q_PROPERTY(qreal downloadProgress READ downloadProgress NOTIFY downloadProgressed)

public:
    explicit AssetManager(App &app);

    /// For Image, sounds and files. Empty when there is no such asset, which is then in the log.
    Q_INVOKABLE QUrl url(const QString &address) const;
    QUrl url(const QString &address, Asset::Type type) const;
    /// White, with a line in the log, when there is no such colour.
    Q_INVOKABLE QColor color(const QString &address) const;
    /// The colours of a gradient from the top down; one for a plain colour.
    Q_INVOKABLE QStringList colors(const QString &address) const;
    /// The colours of a feature's world by name, from "<feature>/palette". A skin may replace some of them.
    Q_INVOKABLE QVariantMap palette(const QString &feature) const;
    /// The family of a font. Empty, with a line in the log, when there is none.
    Q_INVOKABLE QString font(const QString &address) const;
    Q_INVOKABLE bool doesAddressableExist(const QString &address) const;
    bool doesAddressableExist(const QString &address, Asset::Type type) const;
    /// "folder/name". The backend may know names that nobody has drawn: for each of them it is another one of the
    /// folder, always the same. What begins with "_" is none of them.
    Q_INVOKABLE QString standIn(const QString &folder, const QString &name) const;
    /// What ends in "_" and a language, in the player's own, else in English.
    Q_INVOKABLE QString localized(const QString &address) const;

    QLocale locale() const { return m_locale; }
    void setLocale(const QLocale &locale);

    /// True for art of a package that isn't here yet. Its download begins, and catalogChanged() tells when it has come.
    /// Where compiled-in art stands in meanwhile it is false, and the download begins all the same.
    bool comesLater(const QString &address) const;

    std::shared_ptr<const AssetCatalog> catalog() const;
    void setCatalog(AssetCatalog catalog);

    qreal downloadProgress() const;
    void setDownloaded(qint64 received, qint64 total);

    /// Paints on any thread, from the assets that are known now.
    ArtPainter painter() const;

Q_SIGNALS:
    void localeChanged();
    void downloadProgressed();
    /// New packages: what was missing may be there now.
    void catalogChanged();
    void packageWanted(const QString &name) const;

private:
    const Asset *find(const QString &address, std::optional<Asset::Type> type) const;
    /// The active skin has none of its own and shows another's in its own light.
    bool isBorrowed(const Asset &asset, const QString &address) const;
    void complain(const QString &address) const;

    mutable QMutex m_lock; // painters are asked for on other threads, too
    std::shared_ptr<const AssetCatalog> m_catalog;
    qint64 m_receivedBytes = 0;
    qint64 m_totalBytes = 0;
    QLocale m_locale{QLocale::English};
};

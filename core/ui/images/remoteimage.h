#pragma once

#include "ui/painted/painteditem.h"

#include <QTimer>

class App;
class RemoteAssets;

/// A picture from the content network, such as the art of a game. It keeps its proportions and fits into the item, or
/// fills it. Without a size it takes that of the picture.
///
/// A picture is decoded in the size it is shown in. One that was shown lately is there at once; any other is asked for
/// after a moment, so that what only flies past in a list costs nothing.
class RemoteImage : public PaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    /// A path of the content network, or a full address.
    Q_PROPERTY(QString url READ url WRITE setUrl NOTIFY urlChanged)
    /// Shows the variant made for the player's language, else the English one. So does an address with "{locale}".
    Q_PROPERTY(bool localized READ isLocalized WRITE setLocalized NOTIFY localizedChanged)
    /// How long it must have been wanted before it is asked for, in milliseconds.
    Q_PROPERTY(int patience MEMBER m_patience NOTIFY patienceChanged)
    /// Rounds the corners of pictures that come without.
    Q_PROPERTY(qreal radius READ radius WRITE setRadius NOTIFY radiusChanged)
    /// What stands out of the item is cut off.
    Q_PROPERTY(bool fills READ fills WRITE setFills NOTIFY fillsChanged)
    /// With it: one that is a little too low keeps its sides, and its ground goes on below it.
    Q_PROPERTY(bool keepsSides READ keepsSides WRITE setKeepsSides NOTIFY keepsSidesChanged)
    /// With it: nothing is cut off, for words may reach to its ends. Its ground goes on beside it.
    Q_PROPERTY(bool whole READ isWhole WRITE setWhole NOTIFY wholeChanged)
    /// There is none, or it couldn't be fetched. It is tried again when the item is shown anew, or by load().
    Q_PROPERTY(bool hasFailed READ hasFailed NOTIFY hasFailedChanged)

public:
    explicit RemoteImage(QQuickItem *parent = nullptr);

    QString url() const { return m_url; }
    void setUrl(const QString &url);
    bool isLocalized() const { return m_localized; }
    void setLocalized(bool localized) { change(m_localized, localized, &RemoteImage::localizedChanged); }
    qreal radius() const { return m_radius; }
    void setRadius(qreal radius) { change(m_radius, radius, &RemoteImage::radiusChanged); }
    bool fills() const { return m_fills; }
    void setFills(bool fills) { change(m_fills, fills, &RemoteImage::fillsChanged); }
    bool keepsSides() const { return m_keepsSides; }
    void setKeepsSides(bool keeps) { change(m_keepsSides, keeps, &RemoteImage::keepsSidesChanged); }
    bool isWhole() const { return m_whole; }
    void setWhole(bool whole) { change(m_whole, whole, &RemoteImage::wholeChanged); }
    bool hasFailed() const { return m_failed; }

    Q_INVOKABLE void load();

    /// "a/banner_en.png" and "a/banner.png" are "a/banner_de.png" in German.
    static QString localizedAddress(const QString &url, const QString &locale);

Q_SIGNALS:
    void urlChanged();
    void localizedChanged();
    void patienceChanged();
    void radiusChanged();
    void fillsChanged();
    void keepsSidesChanged();
    void wholeChanged();
    void hasFailedChanged();
    /// A load has ended, with a picture or without.
    void loaded(bool shown);

protected:
    void componentComplete() override;
    void paint() override;
    void itemChange(ItemChange change, const ItemChangeData &data) override;

private:
    bool followsLanguage() const;
    QStringList candidates() const;
    QString keyOf(const QString &address) const;
    RemoteAssets &assets() const;
    void fetch();
    void decode(const QString &address, std::function<QByteArray()> bytes, std::function<void()> unreadable);
    void finish(const QImage &image);
    void setFailed(bool failed);

    App *m_app = nullptr; // a delegate has no engine from its release on, while its picture may still come
    QString m_url;
    QString m_shownUrl;
    QString m_loading; // the key of what is being fetched: any other answer comes too late
    QSize m_pixels;
    QTimer m_wait;
    int m_patience = 0;
    qreal m_radius = 0;
    bool m_localized = false;
    bool m_fills = false;
    bool m_keepsSides = false;
    bool m_whole = false;
    bool m_failed = false;
};

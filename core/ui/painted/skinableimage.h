#pragma once

#include "painteditem.h"

class AssetManager;

/// A picture named by its address, in the active skin. It fits into the item and keeps its proportions.
/// Without a size it has the picture's own.
class SkinableImage : public PaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString address READ address WRITE setAddress NOTIFY addressChanged)
    /// The address ends in "_" and a language, which follows the player's.
    Q_PROPERTY(bool localized READ isLocalized WRITE setLocalized NOTIFY localizedChanged)
    /// Address of a colour that it is seen through.
    Q_PROPERTY(QString colorAddress READ colorAddress WRITE setColorAddress NOTIFY colorAddressChanged)
    /// Leaves only the shape, in this colour: for what the player doesn't have yet.
    Q_PROPERTY(QColor shape READ shape WRITE setShape NOTIFY shapeChanged)
    /// Without its colours.
    Q_PROPERTY(bool grey READ isGrey WRITE setGrey NOTIFY greyChanged)
    Q_PROPERTY(bool mirror READ isMirrored WRITE setMirrored NOTIFY mirrorChanged)
    Q_PROPERTY(bool hasErrorLoading READ hasErrorLoading NOTIFY loadingFinished)

public:
    explicit SkinableImage(QQuickItem *parent = nullptr);

    QString address() const { return m_address; }
    void setAddress(const QString &address);
    bool isLocalized() const { return m_localized; }
    void setLocalized(bool localized) { change(m_localized, localized, &SkinableImage::localizedChanged); }
    QString colorAddress() const { return m_colorAddress; }
    void setColorAddress(const QString &address)
    {
        change(m_colorAddress, address, &SkinableImage::colorAddressChanged);
    }
    QColor shape() const { return m_shape; }
    void setShape(const QColor &shape) { change(m_shape, shape, &SkinableImage::shapeChanged); }
    bool isGrey() const { return m_grey; }
    void setGrey(bool grey) { change(m_grey, grey, &SkinableImage::greyChanged); }
    bool hasErrorLoading() const { return m_failed; }
    /// Its picture is still being painted or downloaded.
    bool isLoading() const;
    /// For one that C++ creates.
    void completeByHand() { componentComplete(); }

    /// How it is painted, for others who show pictures by address.
    static PictureStore::Recipe recipe(const AssetManager &assets, const QString &address, QSize pixels,
                                       const QColor &shape = Qt::transparent);

Q_SIGNALS:
    void addressChanged();
    void localizedChanged();
    void colorAddressChanged();
    void shapeChanged();
    void greyChanged();
    void mirrorChanged();
    void loadingFinished();
    void loadingFailed();

protected:
    void componentComplete() override;
    void paint() override;

private:
    QString shownAddress() const;
    void measure();
    void finish(const QImage &image);

    AssetManager *m_assets = nullptr;
    QString m_address;
    QString m_colorAddress;
    QColor m_shape = Qt::transparent;
    bool m_localized = false;
    bool m_grey = false;
    bool m_failed = false;
    bool m_comesLater = false;
};

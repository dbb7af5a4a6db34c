#pragma once

#include "shopstrip.h"

#include <QQmlParserStatus>

class Shop;

/// A button of the shop's menu.
struct ShopTab {
    Q_GADGET
    QML_VALUE_TYPE(shopTab)
    Q_PROPERTY(ShopCategory::Value section MEMBER section)
    Q_PROPERTY(QString word MEMBER word)
    Q_PROPERTY(ShopSale sale MEMBER sale)
public:
    ShopCategory::Value section = {};
    QString word; // of its name and its picture
    ShopSale sale;
    bool operator==(const ShopTab &) const = default;
};

/// One stay in the shop: its strip, the section in view, and the sale that the banner tells of.
class ShopVisit : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    /// The section to begin with; one that has no button means the hot deals.
    Q_PROPERTY(int start MEMBER m_start NOTIFY changed)
    Q_PROPERTY(QList<ShopCardFace> cards MEMBER m_cards NOTIFY cardsChanged)
    Q_PROPERTY(int length READ length NOTIFY cardsChanged)
    Q_PROPERTY(QList<ShopTab> tabs READ tabs NOTIFY changed)
    Q_PROPERTY(ShopCategory::Value section MEMBER m_section NOTIFY changed)
    Q_PROPERTY(ShopSale banner READ banner NOTIFY changed)
    /// A catalogue has come, and there is nothing in it for this player.
    Q_PROPERTY(bool bare MEMBER m_bare NOTIFY changed)

public:
    using QObject::QObject;

    int length() const;
    QList<ShopTab> tabs() const;
    ShopSale banner() const;

    /// The strip goes to a section.
    void choose(ShopCategory::Value section);
    /// The player has chosen it: nothing happens when its beginning is in sight.
    Q_INVOKABLE void tap(ShopCategory::Value section);
    /// This part of the strip is in view. Moved by hand, it takes the menu along.
    Q_INVOKABLE void look(double from, double to, bool byHand);
    /// The hot deals' banner goes on to its other sale.
    Q_INVOKABLE void turnBanner();
    Q_INVOKABLE void end();

Q_SIGNALS:
    void changed();
    void cardsChanged();
    void jumped(int to);
    /// The cards in view have got other places in a fresh catalogue, and the strip has to go with them.
    void shifted(int by);
    void subscribed();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    Shopper shopper() const;
    bool holds(ShopCategory::Value section) const;
    void layOut();
    void select(ShopCategory::Value section);
    QList<ShopCategory::Value> hotDealSales() const;
    void showBonusWhenFree();

    App *m_app = nullptr;
    Shop *m_shop = nullptr;
    int m_start = ShopCategory::None;
    ShopStrip::Cards m_cards;
    ShopCategory::Value m_section = ShopCategory::HotDeals;
    ShopCategory::Value m_lastGoods = ShopCategory::None; // the last section apart from the hot deals
    int m_bannerTurn = 0;
    double m_from = 0;
    double m_to = 0;
    bool m_bare = false;
    bool m_bonusWaits = false;
};

#pragma once

#include "look.h"
#include "painteditem.h"

/// The ground of panels, wells, buttons and badges, named after its entry in the theme. Texts on it take their colours
/// from Ink.
class PlateItem : public PaintedItem
{
    Q_OBJECT
    QML_NAMED_ELEMENT(Plate)
    Q_PROPERTY(QString look READ lookName WRITE setLookName NOTIFY lookChanged)
    Q_PROPERTY(bool pressed READ isPressed WRITE setPressed NOTIFY pressedChanged)
    /// How the letters of a button stand on it: Text.style and Text.styleColor.
    Q_PROPERTY(int letterStyle READ letterStyle NOTIFY lookChanged)
    Q_PROPERTY(QColor letterColor READ letterColor NOTIFY lookChanged)
    /// The colour of letters on it. Ink finds the same, and those for other texts.
    Q_PROPERTY(QColor inkColor READ inkColor NOTIFY lookChanged)

public:
    using PaintedItem::PaintedItem;

    QString lookName() const { return m_lookName; }
    void setLookName(const QString &name);
    bool isPressed() const { return m_pressed; }
    void setPressed(bool pressed);
    int letterStyle() const { return m_look ? int(m_look->letterStyle) : 0; }
    QColor letterColor() const { return m_look ? m_look->letterColor : QColor(); }
    QColor inkColor() const { return ink() ? ink()->main : QColor(); }
    /// Null when it holds no texts: they then take the colours of what lies below.
    const ThemeInk *ink() const { return m_look && m_look->ink ? &*m_look->ink : nullptr; }

Q_SIGNALS:
    void lookChanged();
    void pressedChanged();

protected:
    void paint() override;
    virtual void pressedHasChanged() { }

private:
    QString m_lookName;
    const Look *m_look = nullptr;
    bool m_pressed = false;
};

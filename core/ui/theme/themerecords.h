#pragma once

#include <QColor>
#include <QObject>
#include <QtQml/qqmlregistration.h>

/// What QML reads from the theme. Sizes are in units: the screen is 720 units high.

struct ThemeColors {
    Q_GADGET
    QML_VALUE_TYPE(themeColors)
    Q_PROPERTY(QColor window MEMBER window)
    /// Over the screen below a popup.
    Q_PROPERTY(QColor cover MEMBER cover)
    Q_PROPERTY(QColor focus MEMBER focus)
    Q_PROPERTY(QColor error MEMBER error)
    /// Thin lines between things.
    Q_PROPERTY(QColor line MEMBER line)
    /// The track of bars and rings.
    Q_PROPERTY(QColor track MEMBER track)
    Q_PROPERTY(QColor rays MEMBER rays)
    /// Light behind popups, behind what has value, and behind pictures.
    Q_PROPERTY(QColor glow MEMBER glow)
    Q_PROPERTY(QColor glowValue MEMBER glowValue)
    Q_PROPERTY(QColor art MEMBER art)
    /// The shadow that things throw on the ground.
    Q_PROPERTY(QColor ground MEMBER ground)
    /// The bars of rows that are still loading.
    Q_PROPERTY(QColor placeholder MEMBER placeholder)
    /// The shape of a picture that the player doesn't have yet.
    Q_PROPERTY(QColor missing MEMBER missing)
    Q_PROPERTY(QColor dot MEMBER dot)
public:
    QColor window, cover, focus, error, line, track, rays, glow, glowValue, art, ground, placeholder, missing, dot;
    bool operator==(const ThemeColors &) const = default;
};

struct ThemeFonts {
    Q_GADGET
    QML_VALUE_TYPE(themeFonts)
    /// Headlines, buttons and amounts.
    Q_PROPERTY(QString display MEMBER display)
    Q_PROPERTY(QString text MEMBER text)
    Q_PROPERTY(QString strong MEMBER strong)
    Q_PROPERTY(bool capitals MEMBER capitals)
    /// How far the headline font's capitals stand below the middle of a line, as a share of the size.
    Q_PROPERTY(qreal baseline MEMBER baseline)
public:
    QString display, text, strong;
    bool capitals = false;
    qreal baseline = 0;
    bool operator==(const ThemeFonts &) const = default;
};

struct ThemeSizes {
    Q_GADGET
    QML_VALUE_TYPE(themeSizes)
    Q_PROPERTY(int hero MEMBER hero)
    Q_PROPERTY(int screen MEMBER screen)
    Q_PROPERTY(int big MEMBER big)
    Q_PROPERTY(int popup MEMBER popup)
    Q_PROPERTY(int amount MEMBER amount)
    Q_PROPERTY(int button MEMBER button)
    Q_PROPERTY(int title MEMBER title)
    Q_PROPERTY(int section MEMBER section)
    Q_PROPERTY(int tile MEMBER tile)
    Q_PROPERTY(int text MEMBER text)
    Q_PROPERTY(int small MEMBER small)
    Q_PROPERTY(int least MEMBER least)
    Q_PROPERTY(int badge MEMBER badge)
public:
    int hero = 0, screen = 0, big = 0, popup = 0, amount = 0, button = 0, title = 0, section = 0, tile = 0, text = 0,
        small = 0, least = 0, badge = 0;
    bool operator==(const ThemeSizes &) const = default;
};

struct ThemeRadii {
    Q_GADGET
    QML_VALUE_TYPE(themeRadii)
    Q_PROPERTY(qreal small MEMBER small)
    Q_PROPERTY(qreal tile MEMBER tile)
    Q_PROPERTY(qreal field MEMBER field)
    Q_PROPERTY(qreal row MEMBER row)
    Q_PROPERTY(qreal panel MEMBER panel)
    Q_PROPERTY(qreal offer MEMBER offer)
public:
    qreal small = 0, tile = 0, field = 0, row = 0, panel = 0, offer = 0;
    bool operator==(const ThemeRadii &) const = default;
};

struct ThemeSpaces {
    Q_GADGET
    QML_VALUE_TYPE(themeSpaces)
    /// From the edge of the screen.
    Q_PROPERTY(qreal edge MEMBER edge)
    /// Between lines of text, rows, tiles, cards and groups.
    Q_PROPERTY(qreal line MEMBER line)
    Q_PROPERTY(qreal row MEMBER row)
    Q_PROPERTY(qreal tile MEMBER tile)
    Q_PROPERTY(qreal card MEMBER card)
    Q_PROPERTY(qreal group MEMBER group)
    /// Inside panels, at the least.
    Q_PROPERTY(qreal inner MEMBER inner)
public:
    qreal edge = 0, line = 0, row = 0, tile = 0, card = 0, group = 0, inner = 0;
    bool operator==(const ThemeSpaces &) const = default;
};

struct ThemeMeasures {
    Q_GADGET
    QML_VALUE_TYPE(themeMeasures)
    /// The least size of whatever can be tapped.
    Q_PROPERTY(qreal touch MEMBER touch)
    /// Of what has room around it.
    Q_PROPERTY(qreal touchAlone MEMBER touchAlone)
    Q_PROPERTY(qreal topBar MEMBER topBar)
    Q_PROPERTY(qreal bottomBar MEMBER bottomBar)
    Q_PROPERTY(qreal row MEMBER row)
    Q_PROPERTY(qreal ownRow MEMBER ownRow)
    Q_PROPERTY(qreal avatar MEMBER avatar)
    Q_PROPERTY(qreal rowPicture MEMBER rowPicture)
    /// Heights of buttons.
    Q_PROPERTY(qreal small MEMBER small)
    Q_PROPERTY(qreal button MEMBER button)
    Q_PROPERTY(qreal big MEMBER big)
    Q_PROPERTY(qreal hero MEMBER hero)
    Q_PROPERTY(qreal field MEMBER field)
    Q_PROPERTY(qreal close MEMBER close)
    /// How far the skin's popups stand out at the top.
    Q_PROPERTY(qreal popupTop MEMBER popupTop)
    /// The middle of the plate that the upright art of games has for a jackpot, as a share of its height.
    Q_PROPERTY(qreal tilePlate MEMBER tilePlate)
    /// The worlds of features lie below the same bar as the rooms.
    Q_PROPERTY(bool worldBar MEMBER worldBar)
public:
    qreal touch = 0, touchAlone = 0, topBar = 0, bottomBar = 0, row = 0, ownRow = 0, avatar = 0, rowPicture = 0,
          small = 0, button = 0, big = 0, hero = 0, field = 0, close = 0, popupTop = 0, tilePlate = 0;
    bool worldBar = false;
    bool operator==(const ThemeMeasures &) const = default;
};

/// Durations in milliseconds, and how far things move.
struct ThemeMotion {
    Q_GADGET
    QML_VALUE_TYPE(themeMotion)
    Q_PROPERTY(int press MEMBER press)
    Q_PROPERTY(int release MEMBER release)
    Q_PROPERTY(qreal pressScale MEMBER pressScale)
    Q_PROPERTY(int popupIn MEMBER popupIn)
    Q_PROPERTY(int popupOut MEMBER popupOut)
    Q_PROPERTY(qreal popupFrom MEMBER popupFrom)
    Q_PROPERTY(qreal popupTo MEMBER popupTo)
    Q_PROPERTY(int cover MEMBER cover)
    Q_PROPERTY(int tab MEMBER tab)
    Q_PROPERTY(int screen MEMBER screen)
    Q_PROPERTY(qreal screenShift MEMBER screenShift)
    /// From one card or row to the next.
    Q_PROPERTY(int cardStep MEMBER cardStep)
    /// An amount counts up.
    Q_PROPERTY(int count MEMBER count)
    /// What was won flies to where it is kept, one piece after the other.
    Q_PROPERTY(int fly MEMBER fly)
    Q_PROPERTY(int flyStep MEMBER flyStep)
    /// One turn of the rays behind a win.
    Q_PROPERTY(int rays MEMBER rays)
    /// How often the main button calls for a tap.
    Q_PROPERTY(int callEvery MEMBER callEvery)
    Q_PROPERTY(int hide MEMBER hide)
public:
    int press = 0, release = 0, popupIn = 0, popupOut = 0, cover = 0, tab = 0, screen = 0, cardStep = 0, count = 0,
        fly = 0, flyStep = 0, rays = 0, callEvery = 0, hide = 0;
    qreal pressScale = 1, popupFrom = 1, popupTo = 1, screenShift = 0;
    bool operator==(const ThemeMotion &) const = default;
};

/// The colours of texts on one kind of ground.
struct ThemeInk {
    Q_GADGET
    QML_VALUE_TYPE(themeInk)
    Q_PROPERTY(QColor main MEMBER main)
    Q_PROPERTY(QColor soft MEMBER soft)
    Q_PROPERTY(QColor quiet MEMBER quiet)
    Q_PROPERTY(QColor value MEMBER value)
    Q_PROPERTY(QColor done MEMBER done)
    Q_PROPERTY(QColor danger MEMBER danger)
    Q_PROPERTY(QColor link MEMBER link)
public:
    QColor main, soft, quiet, value, done, danger, link;
    bool operator==(const ThemeInk &) const = default;
};

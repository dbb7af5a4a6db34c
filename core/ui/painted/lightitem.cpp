#include "lightitem.h"

#include "assets/paint/confetti.h"
#include "assets/paint/light.h"
#include "assets/skin/skin.h"

#include <QPainter>

#include <cmath>

using namespace Qt::StringLiterals;

Glow::Glow(QQuickItem *parent) : Light(parent, SkinManager::skin().color(u"art"_s)) { }

void Glow::paint()
{
    request({u"glow|%1"_s.arg(color().rgba()), [color = color()] { return Paint::glow(color); }},
            [this](const QImage &image) { show(image); });
}

Beams::Beams(QQuickItem *parent) : Light(parent, SkinManager::skin().color(u"rays"_s)) { }

void Beams::paint()
{
    // Soft beams lose nothing when they are painted small.
    const auto paint = [color = color()] { return Paint::rays({.color = color}, 640); };
    request({u"beams|%1"_s.arg(color().rgba()), paint}, [this](const QImage &image) { show(image); });
}

void Confetti::paint()
{
    const auto &skin = SkinManager::skin();
    Paint::Confetti recipe{.count = m_count};
    for (const auto &color : skin.value("confetti"))
        recipe.colors.append(QColor(color.toText()));
    const auto key
        = u"confetti|%1|%2|%3x%4|%5"_s.arg(skin.name()).arg(m_count).arg(width()).arg(height()).arg(density());
    const auto paint = [recipe, size = size(), density = density()] { return Paint::confetti(recipe, size, density); };
    request({key, paint}, [this](const QImage &image) { show(image); });
}

void ProgressRing::setProgress(qreal progress)
{
    change(m_progress, std::isfinite(progress) ? qBound(0.0, progress, 1.0) : 0, &ProgressRing::progressChanged);
}

void ProgressRing::paint()
{
    const auto &skin = SkinManager::skin();
    const auto fill = skin.plate(m_progress >= 1 ? u"fill done"_s : u"fill value"_s).layers.first().fill;
    show(Paint::picture(size(), density(), [&](QPainter &painter) {
        const qreal half = m_thickness / 2;
        const auto area = QRectF({}, size()).adjusted(half, half, -half, -half);
        painter.setPen(QPen(skin.color(u"track"_s), m_thickness));
        if (!m_grooved)
            painter.drawEllipse(area);
        QLinearGradient colors(0, 0, width(), height());
        colors.setStops(fill);
        painter.setPen(QPen(colors, m_thickness, Qt::SolidLine, Qt::RoundCap));
        if (m_progress > 0)
            painter.drawArc(area, 90 * 16, qRound(-m_progress * 360 * 16));
    }));
}

#include "confetti.h"

#include <QPainter>

#include <cmath>
#include <numbers>

QImage Paint::confetti(const Confetti &confetti, QSizeF size, qreal density)
{
    return picture(size, density, [&](QPainter &painter) {
        Dice dice(confetti.seed);
        painter.setPen(Qt::NoPen);
        painter.translate(size.width() / 2, size.height() / 2);
        for (int i = 0; i < confetti.count; ++i) {
            const qreal angle = dice(0, 2 * std::numbers::pi), distance = dice(confetti.hole, 1);
            painter.save();
            painter.translate(std::cos(angle) * distance * size.width() / 2,
                              std::sin(angle) * distance * size.height() / 2);
            painter.rotate(dice(0, 360));
            painter.setOpacity(dice(.6, 1));
            painter.setBrush(confetti.colors[dice.number(int(confetti.colors.size()))]);
            const qreal width = dice(6, 14);
            if (dice() < .3)
                painter.drawEllipse(QPointF(), width * .4, width * .4);
            else
                painter.drawRoundedRect(QRectF(-width / 2, -width / 3, width, width * dice(.35, .8)), 1.5, 1.5);
            painter.restore();
        }
    });
}

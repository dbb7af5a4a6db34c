#pragma once

#include <QString>

#include <cmath>

namespace Backend::BetRoulettePart {

/// The players' colours, one after the other: neighbours look as different as they can.
class ColorGenerator
{
public:
    QString nextColor()
    {
        const auto color = toText(m_hue, m_saturation / 100., m_lightness / 100.);
        m_hue = (m_hue + hueStep) % 360;
        if (m_hue == 0) {
            m_saturation -= saturationStep;
            if (m_saturation < 40) {
                m_saturation = 80;
                m_lightness = m_lightness + lightnessStep > 70 ? 50 : m_lightness + lightnessStep;
            }
        }
        return color;
    }

private:
    static constexpr int hueStep = 137, saturationStep = 10, lightnessStep = 10;

    static QString toText(int hue, double saturation, double lightness)
    {
        const double chroma = (1 - std::abs(2 * lightness - 1)) * saturation;
        const double second = chroma * (1 - std::abs(std::fmod(hue / 60., 2) - 1));
        const double least = lightness - chroma / 2;
        const double parts[6][3] = {{chroma, second, 0}, {second, chroma, 0}, {0, chroma, second},
                                    {0, second, chroma}, {second, 0, chroma}, {chroma, 0, second}};
        QString text = QStringLiteral("#");
        for (const double part : parts[hue / 60])
            text += QStringLiteral("%1").arg(int(std::nearbyint((part + least) * 255)), 2, 16, QLatin1Char('0'));
        return text.toUpper();
    }

    int m_hue = 0;
    int m_saturation = 80;
    int m_lightness = 50;
};

} // namespace Backend::BetRoulettePart

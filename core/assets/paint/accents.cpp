#include "accents.h"

#include <QMap>
#include <QRect>
#include <QtEndian>

namespace {

/// Numbers as they stand in a font: the highest byte first.
template <typename T>
T number(const QByteArray &bytes, qsizetype at)
{
    return at >= 0 && at + qsizetype(sizeof(T)) <= bytes.size() ? qFromBigEndian<T>(bytes.constData() + at) : T(0);
}
template <typename T>
void put(QByteArray &bytes, qsizetype at, T value)
{
    if (at >= 0 && at + qsizetype(sizeof(T)) <= bytes.size())
        qToBigEndian(value, bytes.data() + at);
}
template <typename... Ts>
void add(QByteArray &bytes, Ts... values)
{
    (
        [&] {
            bytes.resize(bytes.size() + qsizetype(sizeof(Ts)));
            put(bytes, bytes.size() - qsizetype(sizeof(Ts)), values);
        }(),
        ...);
}

struct Sign {
    char16_t mark; // that joins a letter
    char16_t lone; // the font's own sign that looks the same, or 0 for the hook
    bool isBelow;
};
constexpr Sign signs[] = {
    {0x300, '`', false},   {0x301, 0xb4, false}, {0x302, 0x2c6, false}, {0x303, 0x2dc, false},
    {0x304, 0xaf, false},  {0x307, '.', false},  {0x308, 0xa8, false},  {0x30a, 0x2da, false},
    {0x30c, 0x2c7, false}, {0x327, 0xb8, true},  {0x328, 0, true},
};

class Font
{
public:
    explicit Font(const QByteArray &bytes) : m_bytes(bytes)
    {
        for (int i = 0; i < number<quint16>(bytes, 4); ++i) {
            const qsizetype entry = 12 + 16 * i;
            m_tables[bytes.mid(entry, 4)]
                = bytes.mid(number<quint32>(bytes, entry + 8), number<quint32>(bytes, entry + 12));
        }
    }
    /// Whether it has outlines of the kind that can be put together, and is whole.
    bool isTrueType() const
    {
        return number<quint32>(m_bytes, 0) == 0x10000 && m_tables.contains("glyf") && m_tables.contains("loca")
            && m_tables.contains("cmap") && m_tables.contains("hmtx") && m_tables.contains("maxp")
            && m_tables.contains("hhea") && m_tables.contains("head");
    }

    void read()
    {
        const int count = number<quint16>(m_tables["maxp"], 4);
        const auto &places = m_tables["loca"], &outlines = m_tables["glyf"], &widths = m_tables["hmtx"];
        const bool isLong = number<qint16>(m_tables["head"], 50) != 0;
        const auto place = [&](int glyph) -> qsizetype {
            return isLong ? number<quint32>(places, 4 * glyph) : 2 * number<quint16>(places, 2 * glyph);
        };
        const int widthCount = qMax<int>(1, number<quint16>(m_tables["hhea"], 34));
        for (int glyph = 0; glyph < count; ++glyph) {
            const int own = qMin(glyph, widthCount - 1);
            const auto left = glyph < widthCount ? 4 * glyph + 2 : 4 * widthCount + 2 * (glyph - widthCount);
            m_glyphs.append({outlines.mid(place(glyph), place(glyph + 1) - place(glyph)),
                             number<quint16>(widths, 4 * own), number<qint16>(widths, left)});
        }
        readLetters();
    }

    /// Whether any were missing.
    bool addAccents()
    {
        const auto before = m_letters.size();
        m_em = number<quint16>(m_tables["head"], 18);
        int hook = 0;
        for (char16_t letter = 0xc0; letter < 0x180; ++letter) {
            const auto parts = QChar(letter).decomposition();
            const auto sign = std::ranges::find(signs, parts.size() == 2 ? parts[1].unicode() : 0, &Sign::mark);
            if (m_letters.contains(letter) || sign == std::end(signs) || !m_letters.contains(parts[0].unicode()))
                continue;
            if (!sign->lone && !hook)
                hook = addHook();
            const int accent = sign->lone ? m_letters.value(sign->lone) : hook;
            if (accent)
                m_letters[letter] = join(m_letters[parts[0].unicode()], accent, *sign);
        }
        return m_letters.size() > before;
    }

    /// Between thousands. A headline font's blank is narrow, and its 1 has no side: "1 641 500" would read "1 641500".
    void addGap()
    {
        constexpr char16_t gap = 0xa0;
        if (m_letters.contains(gap) || !m_letters.contains(' '))
            return;
        m_glyphs.append({{}, quint16(m_glyphs[m_letters[' ']].width + m_em / 9), 0});
        m_letters[gap] = quint16(m_glyphs.size() - 1);
    }

    QByteArray written()
    {
        QByteArray outlines, places, widths;
        for (const auto &glyph : std::as_const(m_glyphs)) {
            add(places, quint32(outlines.size()));
            outlines += glyph.outline;
            outlines.resize((outlines.size() + 3) / 4 * 4);
            add(widths, glyph.width, glyph.left);
        }
        add(places, quint32(outlines.size()));
        const auto count = quint16(m_glyphs.size());
        m_tables["glyf"] = outlines;
        m_tables["loca"] = places;
        m_tables["hmtx"] = widths;
        m_tables["cmap"] = writtenLetters();
        put(m_tables["head"], 50, qint16(1));
        put(m_tables["hhea"], 34, count);
        put(m_tables["maxp"], 4, count);
        put(m_tables["maxp"], 28, qMax<quint16>(2, number<quint16>(m_tables["maxp"], 28))); // parts of a letter
        put(m_tables["maxp"], 30, quint16(number<quint16>(m_tables["maxp"], 30) + 1)); // parts within parts
        m_tables["post"] = m_tables["post"].left(32); // without names
        put(m_tables["post"], 0, quint32(0x30000));
        for (const auto *table : {"DSIG", "LTSH", "hdmx", "VDMX"})
            m_tables.remove(table);

        QByteArray head = m_bytes.left(12), body;
        put(head, 4, quint16(m_tables.size()));
        const auto start = 12 + 16 * m_tables.size();
        for (auto table = m_tables.cbegin(); table != m_tables.cend(); ++table) {
            head += table.key();
            add(head, quint32(0), quint32(start + body.size()), quint32(table->size()));
            body += *table;
            body.resize((body.size() + 3) / 4 * 4);
        }
        return head + body;
    }

private:
    struct Glyph {
        QByteArray outline;
        quint16 width;
        qint16 left;

        qint16 side(int index) const { return number<qint16>(outline, 2 + 2 * index); } // left, bottom, right, top
    };

    /// The letters of the font's table of ranges.
    void readLetters()
    {
        const auto &table = m_tables["cmap"];
        for (int i = 0; i < number<quint16>(table, 2); ++i) {
            const auto ranges = table.mid(number<quint32>(table, 4 + 8 * i + 4));
            if (number<quint16>(ranges, 0) != 4)
                continue;
            const int size = number<quint16>(ranges, 6); // two bytes for each range
            for (int at = 0; at < size; at += 2) {
                const int last = number<quint16>(ranges, 14 + at), first = number<quint16>(ranges, 16 + size + at);
                const int offset = number<quint16>(ranges, 16 + 3 * size + at);
                for (int letter = first; letter <= last && letter < 0xffff; ++letter) {
                    int glyph = letter;
                    if (offset) {
                        glyph = number<quint16>(ranges, 16 + 3 * size + at + offset + 2 * (letter - first));
                        if (!glyph)
                            continue;
                    }
                    m_letters[char16_t(letter)] = quint16(glyph + number<quint16>(ranges, 16 + 2 * size + at));
                }
            }
            return;
        }
    }

    /// Each letter is a range of its own.
    QByteArray writtenLetters() const
    {
        auto letters = m_letters;
        letters[0xffff] = 0;
        const auto size = quint16(2 * letters.size());
        QByteArray first, last, difference;
        for (auto letter = letters.cbegin(); letter != letters.cend(); ++letter) {
            add(first, quint16(letter.key()));
            add(last, quint16(letter.key()));
            add(difference, quint16(*letter - letter.key()));
        }
        int exponent = 0;
        while ((4 << exponent) <= size)
            ++exponent;
        const auto search = quint16(2 << exponent);
        QByteArray table;
        add(table, quint16(0), quint16(1), quint16(3), quint16(1), quint32(12)); // one table, for Unicode
        add(table, quint16(4), quint16(16 + 4 * size), quint16(0), size, search, quint16(exponent),
            quint16(size - search));
        return table + last + QByteArray(2, 0) + first + difference + QByteArray(size, 0);
    }

    /// What hangs from the right foot of a letter, in thousandths of the font's size. Hardly a font has it alone.
    int addHook()
    {
        struct Point {
            int x, y;
            bool isOn;
        };
        constexpr Point points[]
            = {{-60, 20, true},  {70, 20, true},      {0, -50, false},    {0, -95, true},    {0, -130, false},
               {40, -130, true}, {60, -130, false},   {80, -120, true},   {95, -205, true},  {50, -230, false},
               {0, -230, true},  {-130, -230, false}, {-130, -120, true}, {-130, -50, false}};
        QRect bounds;
        QByteArray flags, xs, ys;
        QPoint before;
        for (const auto &point : points) {
            const auto at = QPoint(point.x, point.y) * m_em / 1000;
            bounds |= QRect(at, QSize(1, 1));
            add(flags, quint8(point.isOn));
            add(xs, qint16(at.x() - before.x()));
            add(ys, qint16(at.y() - before.y()));
            before = at;
        }
        QByteArray outline;
        add(outline, qint16(1), qint16(bounds.left()), qint16(bounds.top()), qint16(bounds.right()),
            qint16(bounds.bottom()), quint16(std::size(points) - 1), quint16(0));
        m_glyphs.append({outline + flags + xs + ys, 0, qint16(bounds.left())});
        return int(m_glyphs.size() - 1);
    }

    int join(int letter, int accent, const Sign &sign)
    {
        const auto base = m_glyphs[letter], above = m_glyphs[accent];
        const int gap = m_em * 45 / 1000;
        int x = (base.side(0) + base.side(2) - above.side(0) - above.side(2)) / 2, y = 0;
        if (!sign.lone)
            x = base.side(2) - above.side(2);
        if (!sign.isBelow)
            y = base.side(3) + gap - above.side(1);

        constexpr quint16 words = 1, areOffsets = 2, moreFollow = 32, hasWidth = 512;
        QByteArray outline;
        add(outline, qint16(-1), qMin(base.side(0), qint16(above.side(0) + x)),
            qMin(base.side(1), qint16(above.side(1) + y)), qMax(base.side(2), qint16(above.side(2) + x)),
            qMax(base.side(3), qint16(above.side(3) + y)));
        add(outline, quint16(words | areOffsets | moreFollow | hasWidth), quint16(letter), qint16(0), qint16(0));
        add(outline, quint16(words | areOffsets), quint16(accent), qint16(x), qint16(y));
        m_glyphs.append({outline, base.width, number<qint16>(outline, 2)});
        return int(m_glyphs.size() - 1);
    }

    QByteArray m_bytes;
    QMap<QByteArray, QByteArray> m_tables;
    QList<Glyph> m_glyphs;
    QMap<char16_t, quint16> m_letters;
    int m_em = 1000;
};

} // namespace

QByteArray Fonts::withAccents(const QByteArray &bytes)
{
    Font font(bytes);
    if (!font.isTrueType())
        return bytes;
    font.read();
    if (!font.addAccents())
        return bytes;
    font.addGap();
    return font.written();
}

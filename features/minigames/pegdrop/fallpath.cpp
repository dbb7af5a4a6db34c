#include "fallpath.h"

#include "field.h"
#include "foundation/json.h"

using namespace Qt::StringLiterals;

/// A backslash and a code stand for a character; before any other letter it stands for nothing.
static QString unescaped(const QString &text)
{
    static const QHash<QChar, QChar> codes{{u'n', u'\n'}, {u't', u'\t'}, {u'r', u'\r'},  {u'f', u'\f'},
                                           {u'v', u'\v'}, {u'a', u'\a'}, {u'e', u'\x1b'}};
    QString plain;
    plain.reserve(text.size());
    for (qsizetype i = 0; i < text.size(); ++i) {
        if (text[i] != u'\\' || i + 1 == text.size()) {
            plain += text[i];
            continue;
        }
        const auto code = text[++i];
        const int digits = code == u'x' ? 2 : code == u'u' ? 4 : 0;
        bool isNumber = false;
        const auto number = digits > 0 ? text.mid(i + 1, digits).toUShort(&isNumber, 16) : ushort(0);
        if (isNumber)
            i += digits;
        plain += isNumber ? QChar(number) : codes.value(code, code);
    }
    return plain;
}

FallPath FallPath::read(const QString &paths, const QString &collisions)
{
    FallPath path;
    for (const auto &bug : Json::parse(unescaped(paths).toUtf8())) {
        auto &frames = path.bugs.emplaceBack();
        for (const auto &frame : bug) {
            const bool isPoint = frame.isArray() && frame.size() >= 2;
            frames += isPoint ? std::optional(QPointF(double(frame.at(0).toInteger()), double(frame.at(1).toInteger()))
                                              * PegField::step)
                              : std::nullopt;
        }
    }
    for (const auto &frame : Json::parse(unescaped(collisions).toUtf8()))
        path.collisions += frame.isArray() && !frame.isEmpty();
    return path;
}

qsizetype FallPath::frames() const
{
    qsizetype most = 0;
    for (const auto &bug : bugs)
        most = std::max(most, bug.size());
    return most;
}

std::optional<QPointF> FallPath::at(qsizetype bug, qsizetype frame) const
{
    if (bug >= bugs.size())
        return {};
    for (auto i = std::min(frame, bugs[bug].size() - 1); i >= 0; --i) {
        if (bugs[bug][i])
            return bugs[bug][i];
    }
    return {};
}

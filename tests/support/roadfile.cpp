#include "roadfile.h"

#include <QFile>
#include <QFileInfo>

#include <cstdio>

using namespace Qt::StringLiterals;

namespace {

/// The parts of a step stand between " | ".
Words partOf(const Words &rest, int number)
{
    return {rest.text.section(u" | "_s, number, number).trimmed(), rest.file, rest.line};
}

using Verb = std::function<bool(Road &, const Words &)>;

Verb withTwoParts(bool (Road::*step)(const Words &, const Words &))
{
    return [step](Road &road, const Words &rest) { return (road.*step)(partOf(rest, 0), partOf(rest, 1)); };
}

const QHash<QString, Verb> &verbs()
{
    static const QHash<QString, Verb> all{
        {u"tap"_s, withTwoParts(&Road::tap)},
        {u"hold"_s, &Road::hold},
        {u"drag"_s,
         [](Road &road, const Words &rest) {
             return road.drag(partOf(rest, 0), {partOf(rest, 1).text.toInt(), partOf(rest, 2).text.toInt()});
         }},
        {u"type"_s, withTwoParts(&Road::type)},
        {u"scroll"_s, &Road::scrollTo},
        {u"back"_s, &Road::back},
        {u"see"_s, &Road::see},
        {u"gone"_s, &Road::seeNo},
        {u"scene"_s, &Road::waitForScene},
        {u"closed"_s, &Road::waitForClosed},
        {u"settle"_s, &Road::settle},
        {u"picture"_s, &Road::picture},
        {u"turn"_s, &Road::turn},
        {u"script"_s, withTwoParts(&Road::script)},
        {u"push"_s, &Road::push},
        {u"requests"_s,
         [](Road &road, const Words &rest) {
             return road.settle(rest)
                 && std::printf("%s\n", qUtf8Printable(road.requestsWithBodies(rest).join(u'\n'))) >= 0;
         }},
        {u"open"_s, withTwoParts(&Road::open)},
        {u"play"_s, &Road::play},
        {u"restart"_s, &Road::restart},
        {u"watch"_s,
         [](Road &road, const Words &rest) {
             road.runUntil([] { return false; }, std::chrono::milliseconds(rest.text.toInt()));
             return true;
         }},
        {u"patience"_s,
         [](Road &road, const Words &rest) {
             road.setPatience(std::chrono::seconds(rest.text.toInt()));
             return true;
         }},
        {u"hurry"_s,
         [](Road &road, const Words &) {
             road.hurry();
             return true;
         }},
        {u"look"_s,
         [](Road &road, const Words &rest) {
             return road.settle(rest) && std::puts(qUtf8Printable(road.describe())) >= 0;
         }},
    };
    return all;
}

/// False when the line is no option.
bool takeOption(RoadOptions &options, const QString &verb, const Words &rest)
{
    if (verb == u"with")
        options.switches += rest;
    else if (verb == u"locale")
        options.locale = rest;
    else if (verb == u"skin")
        options.skin = rest;
    else if (verb == u"platform")
        options.platform = rest;
    else if (verb == u"size")
        options.size = {rest.text.section(u'x', 0, 0).toInt(), rest.text.section(u'x', 1).toInt()};
    else if (verb == u"pages")
        options.realPages = rest.text == u"real";
    else if (verb == u"popups")
        options.alone = rest.text != u"stay";
    else
        return false;
    return true;
}

} // namespace

RoadFile::RoadFile(const QStringList &lines, const QString &path) : m_path(path.toUtf8())
{
    for (int number = 1; number <= lines.size(); ++number) {
        const auto line = lines[number - 1].trimmed();
        if (!line.isEmpty() && !line.startsWith(u'#'))
            m_steps += {line.section(u' ', 0, 0), {line.section(u' ', 1).trimmed(), m_path, number}};
    }
}

RoadFile RoadFile::read(const QString &path)
{
    QFile file(path);
    const auto text = file.open(QFile::ReadOnly) ? QString::fromUtf8(file.readAll()) : QString();
    return {text.split(u'\n'), QFileInfo(path).absoluteFilePath()};
}

RoadOptions RoadFile::options(RoadOptions options) const
{
    for (const auto &[verb, rest] : m_steps)
        takeOption(options, verb, rest);
    return options;
}

bool RoadFile::walk(Road &road, const Measure &measure) const
{
    RoadOptions taken;
    for (const auto &[verb, rest] : m_steps) {
        if (!road.failure().isEmpty())
            return false;
        if (const auto step = verbs().value(verb)) {
            step(road, rest);
        } else if (verb == u"measure" || verb == u"end") {
            if (measure)
                measure(rest.text);
        } else if (!takeOption(taken, verb, rest)) {
            road.fail({u"There is no step \"%1\""_s.arg(verb), rest.file, rest.line});
        }
    }
    return road.settle(place());
}

#pragma once

#include "json.h"

#include <QStringList>

#include <functional>

/// The one door for diagnostics. A tag is the short lower-case name of the writing module.
namespace Log {

enum class Mode { PrintsWarningsErrors, WarningsErrors, Errors };

struct Settings {
    QStringList tags; // known tags whose prints are shown
    Mode mode = Mode::PrintsWarningsErrors;
    bool showUntagged = true;
    bool forceShowAll = false;
    bool printsToBreadcrumbs = false;
};

/// Known tags and the prefixes of their lines; a tag with an empty prefix is printed by its name.
using Prefixes = QHash<QString, QString>;

/// Filled by the crash-reporting services; an empty hook is skipped.
struct Hooks {
    std::function<void(const QString &type, const QString &description)> crashLog;
    std::function<void(const QString &type, const QString &description)> crashReporter;
    std::function<void(const QString &message, const Json &metadata)> breadcrumb;
};

void setUp(const Settings &settings, const Prefixes &prefixes);
/// From a file of the members of Settings, where "hidden" names the known tags whose prints are not shown.
void setUp(const Json &config);
const Settings &settings();
Hooks &hooks();

void print(const QString &message, const char *tag = nullptr);
/// Over several lines, for the reader of the log.
void printJson(const Json &json, const char *tag = nullptr);
/// Marked, for what must catch the eye among all the rest.
void unicorn(const QString &message, const char *tag = nullptr);
void warning(const QString &message, const char *tag = nullptr);
void error(const QString &message, const char *tag = nullptr);
/// For the crash reporter; written to the log as well when it has a tag.
void trace(const QString &type, const QString &description, const char *tag = nullptr);
void breadcrumb(const QString &message, const Json &metadata = {});

/// What may be seen of an id or a token: enough for support to tell two apart.
QString tail(const QString &secret);

} // namespace Log

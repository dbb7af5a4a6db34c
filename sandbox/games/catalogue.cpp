#include "catalogue.h"

#include <QFile>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr int gameCount = 2000;
constexpr int firstId = 101;
constexpr qsizetype famousCount = 16; // they come first, the second half with great jackpots

struct Hero {
    QString kind;
    QString word;
    QString picture;
    QString tone;
    bool head;
};

/// The other half of a title, "Moon _", with the picture that tells it and the heroes it goes with.
struct Scene {
    QString title;
    QString picture;
    QStringList kinds;
    QStringList palettes;
    QString pattern;
};

/// The main colour of each palette: no hero stands before his own.
const QHash<QString, QStringList> &tonesOfPalettes()
{
    static const QHash<QString, QStringList> tones{{u"ember"_s, {u"orange"_s, u"red"_s}},
                                                   {u"moon"_s, {u"violet"_s, u"blue"_s}},
                                                   {u"lagoon"_s, {u"teal"_s, u"blue"_s}},
                                                   {u"rose"_s, {u"pink"_s, u"red"_s}},
                                                   {u"neon"_s, {u"violet"_s}},
                                                   {u"honey"_s, {u"yellow"_s, u"orange"_s}},
                                                   {u"silk"_s, {u"red"_s}},
                                                   {u"jungle"_s, {u"green"_s}},
                                                   {u"frost"_s, {u"blue"_s, u"teal"_s}},
                                                   {u"magic"_s, {u"violet"_s, u"pink"_s}},
                                                   {u"deep"_s, {u"blue"_s, u"teal"_s}},
                                                   {u"peacock"_s, {u"teal"_s, u"green"_s}}};
    return tones;
}

/// Wide letters only where both words are short.
QString fontFor(const QString &title, uint seed)
{
    static const QStringList narrow{u"Lilita One"_s, u"Luckiest Guy"_s, u"Bangers"_s, u"Passion One"_s, u"Titan One"_s};
    static const QStringList wide{u"Shrikhand"_s, u"Bungee"_s, u"Righteous"_s, u"Chango"_s,
                                  u"Cinzel Decorative Black"_s};
    const auto words = title.split(u' ');
    const auto longest = std::max(words.first().size(), words.last().size());
    const auto index = qsizetype(seed / 7 % 10);
    return longest <= 7 && index >= 5 ? wide[index - 5] : narrow[index % 5];
}

class Maker
{
public:
    explicit Maker(const Json &themes)
    {
        for (const auto &hero : themes["heroes"])
            m_heroes.append({hero["kind"].toText(), hero["word"].toText(), hero["picture"].toText(),
                             hero["tone"].toText(), hero["head"].toBool()});
        for (const auto &scene : themes["scenes"])
            m_scenes.append({scene["title"].toText(), scene["picture"].toText(), scene["kinds"].toText().split(u' '),
                             scene["palettes"].toText().split(u' '), scene["pattern"].toText()});
        for (const auto &game : themes["famous"])
            addFamous(game);
    }

    QList<Game> make()
    {
        // Every hero gets his first game, then every hero his second: neighbours never share one. The step is
        // prime to the number of heroes and jumps from kind to kind.
        constexpr qsizetype step = 37;
        for (qsizetype round = 0; round < m_scenes.size(); ++round) {
            for (qsizetype i = 0; i < m_heroes.size() && m_games.size() < gameCount; ++i)
                addNext(m_heroes[i * step % m_heroes.size()], round);
        }
        return std::move(m_games);
    }

private:
    void addFamous(const Json &json)
    {
        Recipe recipe{.title = json["title"].toText(),
                      .hero = json["picture"].toText(),
                      .helper = json["helper"].toText(),
                      .palette = json["palette"].toText(),
                      .pattern = json["pattern"].toText(),
                      .font = json["font"].toText(),
                      .letters = json["letters"].toText(),
                      .head = json["head"].toBool()};
        auto &game = add(recipe);
        game.unlockLevel = int(json["unlockLevel"].toInteger(1));
        game.recipe.plate = json["jackpot"].toBool();
        game.titles = json["titles"];
        if (json["mark"])
            game.categories += json["mark"].toText();
    }

    void addNext(const Hero &hero, qsizetype round)
    {
        QList<const Scene *> fitting;
        for (const auto &scene : m_scenes) {
            if (scene.kinds.contains(hero.kind) && scene.picture != hero.picture)
                fitting.append(&scene);
        }
        const auto start = qsizetype(seedOf(hero.word) % uint(fitting.size()));
        if (round >= fitting.size())
            return;
        const auto &scene = *fitting[(start + round * 13) % fitting.size()];
        const auto title = QString(scene.title).replace(u'_', hero.word);
        if (m_titles.contains(title))
            return;
        auto &game = add({.title = title,
                          .hero = hero.picture,
                          .helper = scene.picture,
                          .palette = paletteFor(hero, scene),
                          .pattern = scene.pattern,
                          .font = fontFor(title, seedOf(title)),
                          .head = hero.head});
        game.categories += hero.kind;
    }

    /// Not the hero's own colour, and none that the last three games have.
    QString paletteFor(const Hero &hero, const Scene &scene) const
    {
        const auto &tones = tonesOfPalettes();
        auto candidates = scene.palettes;
        candidates += tones.keys();
        std::sort(candidates.begin() + scene.palettes.size(), candidates.end());
        for (const auto &palette : candidates) {
            const auto recent = m_games.last(std::min<qsizetype>(3, m_games.size()));
            const auto near
                = std::ranges::any_of(recent, [&](const Game &game) { return game.recipe.palette == palette; });
            if (!near && !tones[palette].contains(hero.tone))
                return palette;
        }
        return candidates.first();
    }

    Game &add(Recipe recipe)
    {
        m_titles += recipe.title;
        Game game;
        game.id = QString::number(firstId + m_games.size());
        game.slug = recipe.title.toLower().replace(u' ', u'-');
        recipe.seed = seedOf(game.slug);
        if (m_games.size() > famousCount && m_games.size() % 9 == 5)
            game.slug = game.id; // a backend needn't give them speaking names
        game.recipe = std::move(recipe);
        return m_games.emplaceBack(std::move(game));
    }

    QList<Hero> m_heroes;
    QList<Scene> m_scenes;
    QList<Game> m_games;
    QSet<QString> m_titles;
};

/// Publisher, page and level of a game: a mixture that has every case in it.
void addTerms(Game &game, qsizetype index)
{
    static const QStringList publishers{u"corvanta"_s, u"feldane"_s, u"torvane"_s, u"corvanta"_s, u"vorn"_s, u"kavu"_s};
    const auto seed = game.recipe.seed;
    const bool famous = index < famousCount;
    game.publisher = publishers[famous ? 0 : seed % uint(publishers.size())];
    game.ratio = famous || seed % 5 > 0 ? u"16:9"_s : QString();
    game.integration = seed % 10 == 0 ? u"html5_16_9"_s : u"html5"_s;
    game.rtp = 93 + int(seed / 3 % 5);
    if (famous)
        return;
    static const int levels[]{5, 10, 15, 20, 25, 30, 40, 50, 75, 100};
    if (index % 300 == 200)
        game.missingArt = index % 600 == 200 ? u"bg.png"_s : u"thumbnail.png"_s;
    if (index % 9 == 5)
        game.unlockLevel = levels[index / 9 % 10];
    if (index % 97 == 50)
        game.unlockGroup = 1 + int(index / 97 % 5);
    if (index % 40 == 3)
        game.categories += u"new"_s;
    if (index % 53 == 7)
        game.categories += u"hot"_s;
    if (index % 130 == 60)
        game.categories += u"flash"_s;
    if (index % 97 == 9)
        game.categories += u"extra-bet"_s;
    if (index % 67 == 21)
        game.categories += u"upper-floor"_s;
    if (index % 83 == 30)
        game.categories += u"live-rtp"_s;
}

Jackpot jackpotOf(const Game &game, Jackpot::Kind kind, const QString &tier = {})
{
    const auto seed = game.recipe.seed;
    const qint64 size = kind == Jackpot::Kind::Mega || kind == Jackpot::Kind::Highroller ? 8 : 1;
    return {.slug = tier.isEmpty() ? game.slug : game.slug + u'-' + tier,
            .kind = kind,
            .start = size * (500'000 + qint64(seed % 50) * 50'000),
            .perSecond = size * (3 + qint64(seed / 50 % 30)),
            .lasts = 86'400 * (1 + qint64(seed / 1500 % 4)),
            .minBet = 100 * (1 + qint64(seed % 5))};
}

/// Every third game has a jackpot; a few have one of the special kinds, or several.
void addJackpots(Game &game, qsizetype index)
{
    using Kind = Jackpot::Kind;
    static const Kind special[]{Kind::Joker, Kind::Club, Kind::Jumbo, Kind::Highroller, Kind::Mega, Kind::Joker};
    const auto add = [&](Kind kind, const QString &tier = {}) { game.jackpots += jackpotOf(game, kind, tier); };
    if (index < famousCount) {
        if (!game.recipe.plate)
            return;
        add(Kind::Normal);
        if (index >= famousCount / 2) {
            game.jackpots.last().start = 12'000'000 + qint64(game.recipe.seed % 9) * 4'000'000;
            game.jackpots.last().perSecond = 41;
        }
    } else if (index == 40 || index == 80) {
        for (const auto &tier : {u"mega"_s, u"super"_s, u"turbo"_s})
            add(Kind::Normal, tier);
        game.jackpots[0].start *= 10;
        game.jackpots[0].minBet *= 50;
        game.jackpots[0].rests = index == 80;
        game.jackpots[1].start *= 3;
        game.jackpots[1].minBet *= 10;
    } else if (index == 120) {
        add(Kind::Normal, u"mega"_s);
        add(Kind::Normal, u"super"_s);
    } else if (index % 50 == 21 && index < 1250) {
        add(special[index / 50 % 6]);
        // Some of the games with joker jackpots are what there is to look forward to on the way up.
        static const QMap<qsizetype, int> levels{{571, 15}, {621, 20}, {871, 30}, {921, 40}, {1171, 55}, {1221, 85}};
        game.unlockLevel = levels.value(index, game.unlockLevel);
    } else if (game.recipe.seed / 11 % 3 == 0) {
        add(Kind::Normal);
    }
    game.recipe.plate = !game.jackpots.isEmpty();
}

Json entryOf(const Game &game)
{
    return Json::object({{"id", game.id},
                         {"status", "active"},
                         {"slug", game.slug},
                         {"title", game.recipe.title},
                         {"type", "slot"},
                         {"unlockLevel", game.unlockLevel},
                         {"unlockGroup", game.unlockGroup},
                         {"rtp", game.rtp},
                         {"disableBetSizeLayer", game.integration != u"html5"_s},
                         {"mobileRatio", game.ratio},
                         {"mobileIntegrationType", game.integration},
                         {"publisher", game.publisher},
                         {"categories", game.categories},
                         {"jackpots", Json::array({})}});
}

} // namespace

QString Game::titleIn(const QString &locale) const
{
    const auto title = titles[locale.left(2)];
    return title ? title.toText() : recipe.title;
}

Catalogue::Catalogue()
{
    QFile themes(u":/sandbox/themes.json"_s);
    if (!themes.open(QFile::ReadOnly))
        qFatal("The sandbox comes without its themes");
    m_games = Maker(Json::parse(themes.readAll())).make();
    for (qsizetype i = 0; i < m_games.size(); ++i) {
        addTerms(m_games[i], i);
        addJackpots(m_games[i], i);
        m_games[i].entry = entryOf(m_games[i]);
        m_bySlug.insert(m_games[i].slug, i);
    }
    group();
}

const Catalogue &Catalogue::get()
{
    static const Catalogue catalogue;
    return catalogue;
}

const Game *Catalogue::bySlug(const QString &slug) const
{
    const auto found = m_bySlug.find(slug);
    return found == m_bySlug.end() ? nullptr : &m_games[*found];
}

const Game *Catalogue::byId(const QString &id) const
{
    const auto index = id.toLongLong() - firstId;
    return index >= 0 && index < m_games.size() ? &m_games[index] : nullptr;
}

void Catalogue::group()
{
    const auto add
        = [this](const QString &name, qsizetype most, const std::function<bool(const Game &, qsizetype)> &fits) {
              Cluster cluster{name, {}};
              for (qsizetype i = 0; i < m_games.size() && cluster.slugs.size() < most; ++i) {
                  if (fits(m_games[i], i))
                      cluster.slugs += m_games[i].slug;
              }
              m_clusters.append(cluster);
          };
    const auto in = [](const QString &category) {
        return [category](const Game &game, qsizetype) { return game.categories.contains(category); };
    };
    const auto hasKind = [](Jackpot::Kind kind) {
        return [kind](const Game &game, qsizetype) {
            return game.jackpots.size() == 1 && game.jackpots.first().kind == kind;
        };
    };
    constexpr auto half = famousCount / 2;
    add(u"hot"_s, 24, [&](const Game &game, qsizetype i) { return i < half || game.categories.contains(u"hot"_s); });
    add(u"big-jackpots"_s, 24, [&](const Game &game, qsizetype i) { return i >= half && game.jackpots.size() > 0; });
    add(u"new"_s, 40, in(u"new"_s));
    add(u"joker-jackpot"_s, 12, hasKind(Jackpot::Kind::Joker));
    add(u"mega-jackpot"_s, 12, hasKind(Jackpot::Kind::Mega));
    for (const auto &filledByItsPart : {u"freespins"_s, u"extra-bet"_s})
        m_clusters.append({filledByItsPart, {}});
    add(u"flash"_s, 12, in(u"flash"_s));
    add(u"live-rtp"_s, 20, in(u"live-rtp"_s));
    for (const auto &kind :
         {u"jungle"_s, u"sea"_s, u"fruit"_s, u"legend"_s, u"sweet"_s, u"treasure"_s, u"forest"_s, u"farm"_s, u"ride"_s})
        add(kind, 60, in(kind));
    add(u"all"_s, gameCount, [](const Game &, qsizetype) { return true; });
}

QStringList Catalogue::cluster(const char *name) const
{
    const auto found = std::ranges::find(m_clusters, QString::fromUtf8(name), &Cluster::name);
    return found == m_clusters.end() ? QStringList() : found->slugs;
}

} // namespace Backend
